import { type SentServer, ServerState } from '../../src/boot/config/ServerEntry';
import type { Account } from './accounts';

/** All of them are this world: the host and port that the client has reached it by. */
export interface Address {
  host: string;
  port: number;
}

const names = ['青云', '沧海', '昆仑', '蓬莱', '瑶池', '天机', '玄武', '朱雀', '白泽', '烛龙', '凤鸣', '龙渊'];
const groupSize = 10;
const states: Partial<Record<number, ServerState>> = {
  2: ServerState.Full,
  7: ServerState.Maintenance,
  11: ServerState.New,
  12: ServerState.New,
};

/** The newest first. */
const servers = names
  .map((name, i) => {
    const id = i + 1;
    const group = Math.floor(i / groupSize);
    const [first, last] = [group * groupSize + 1, Math.min(names.length, (group + 1) * groupSize)];
    const status = states[id] ?? ServerState.Smooth;
    return {
      id,
      area: id,
      name: `${id}区 ${name}`,
      lname: `${first}-${last}区`,
      groupTotal: last - first + 1,
      status,
      new: status === ServerState.New,
    };
  })
  .reverse();

export function allServers({ host, port }: Address, account?: Account): SentServer[] {
  return servers.map(server => ({ ...server, addr: host, port2: port, ownRole: account?.roles.get(server.id) }));
}

/** Where the player was last comes first. Who is new gets the newest. */
export function latestServers(address: Address, account: Account): SentServer[] {
  const all = allServers(address, account);
  const own = account.servers.flatMap(id => all.find(server => server.id === id) ?? []);
  return own.length ? own : all.slice(0, 1);
}
