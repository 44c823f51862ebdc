import type { WebSocket } from 'ws';
import { answerTo } from './answers';
import { type Message, readRequest, writeAnswer } from './frames';
import { Player } from './Player';

/** One connection. */
export class Client {
  private player = new Player(this);

  constructor(
    private readonly socket: WebSocket,
    /** By role id. */
    private readonly players: Map<string, Player>,
    /** Where it has found us: host and port. */
    readonly address = '',
  ) {
    socket.on('message', frame => this.receive(frame as Buffer));
    socket.on('error', error => console.error('world: game socket', error));
  }

  /** From now on it plays this role, with all that the world remembers of it. */
  enter(roleId: number | bigint): Player {
    const key = String(roleId);
    const player = this.players.get(key) ?? new Player(this);
    this.players.set(key, player);
    player.client = this;
    this.player = player;
    return player;
  }

  send(message: Message): void {
    for (const frame of writeAnswer(message)) this.socket.send(frame);
  }

  close(): void {
    this.socket.close();
  }

  private receive(frame: Buffer): void {
    try {
      const request = readRequest(frame);
      const answer = answerTo(request, this.player);
      if (answer) this.send({ ...request, ...answer });
    } catch (error) {
      console.error('world: game socket', error);
      this.close();
    }
  }
}
