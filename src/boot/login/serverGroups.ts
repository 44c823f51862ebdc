import { type SentServer, type ServerEntry, type ServerGroup, ServerState } from '../config/ServerEntry';

export const toEntry = (server: SentServer): ServerEntry => ({
  ...server,
  s_id: server.id,
  s_ip: server.addr,
  sPort: server.port2,
  s_name: server.name,
  altName: server.name2 ?? '',
  groupName: server.lname,
  serverState: server.status,
  isNew: server.new,
});

interface ServerGroups {
  /** Where the player has a role. */
  own: ServerGroup;
  recommended: ServerGroup;
  /** These two, and the others from the last one to the first. */
  all: ServerGroup[];
}

/** The tabs of the server list. A server may stand in several of them. */
export function groupServers(servers: readonly ServerEntry[]): ServerGroups {
  const own = group('我的区服', 0);
  const recommended = group('推荐区服', 0);
  const byName = new Map([own, recommended].map(known => [known.name, known]));
  for (const server of servers) {
    const { groupName, groupTotal, ownRole, serverState } = server;
    const known = byName.get(groupName) ?? group(groupName, byName.size - 1, Number(groupTotal) || 0);
    byName.set(groupName, known);
    known.list.push(server);
    if (ownRole) own.list.push(server);
    if (serverState === ServerState.New) recommended.list.push(server);
  }
  recommended.index = byName.size - 1;
  const others = [...byName.values()].filter(other => other !== own).sort((a, b) => b.index - a.index);
  return { own, recommended, all: [own, ...others] };
}

const group = (name: string, index: number, allNum = 0): ServerGroup => ({ name, index, list: [], allNum });
