import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import type { Pushes, ServerModule } from '../../../src/net/message/serverModule';
import type { Client } from './Client';

type Share<T> = new (player: Player) => T;

/** All that the world knows of a player, for as long as it runs. Each service keeps its share in a class of its own. */
export class Player {
  private readonly shares = new Map<Share<unknown>, unknown>();

  /** Who is not playing has no client. */
  constructor(public client?: Client) {}

  /** Made when it is first asked for: `player.get(MailBox).add(mail)`. */
  get<T extends object>(cls: Share<T>): T {
    if (!this.shares.has(cls)) this.shares.set(cls, new cls(this));
    return this.shares.get(cls) as T;
  }

  push<M extends ServerModule, K extends keyof Pushes<M> & string>(server: M, name: K, content: Pushes<M>[K]): void {
    const { cmd, message } = server.commands[name]!.in!;
    this.client?.send({ sid: 0, module: server.id, cmd, body: ProtoCodec.encode(content as object, message).finish() });
  }
}
