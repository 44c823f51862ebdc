import type { WebSocket } from 'ws';
import { clock, now } from '../../clock';
import { answerTo } from './answers';
import { type Message, readRequest, writeAnswer } from './frames';
import { enrolled, Player } from './Player';

/** Seconds from each answer's way out to its arrival; 0 has it there at once, `Infinity` loses it. */
export const line = { delay: 0 };

/** One connection. */
export class Client {
  private player = new Player(this);
  /** What waits for the answer to go; only while there is one. */
  private waiting?: (() => void)[];

  constructor(
    private readonly socket: WebSocket,
    /** Where it has found us: host and port. */
    readonly address = '',
  ) {
    socket.on('message', frame => this.receive(frame as Buffer));
    socket.on('error', error => console.error('world: game socket', error));
    socket.on('close', () => this.leave());
  }

  /** From now on it plays this role, with all that the world remembers of it. */
  enter(roleId: number | bigint): Player {
    const player = enrolled(roleId);
    if (player !== this.player) this.leave();
    player.client = this;
    player.offlineDt = 0;
    this.player = player;
    return player;
  }

  /** Unless somebody else plays the role by now. */
  private leave(): void {
    const { player } = this;
    if (player.client !== this) return;
    player.client = undefined;
    player.offlineDt = now();
  }

  send(message: Message): void {
    for (const frame of writeAnswer(message)) {
      if (!line.delay) this.socket.send(frame);
      else if (line.delay < Infinity) clock.later(line.delay * 1000, () => this.socket.send(frame));
    }
  }

  close(): void {
    this.socket.close();
  }

  /** At once when nobody waits for an answer. */
  afterAnswer(run: () => void): void {
    if (this.waiting) this.waiting.push(run);
    else run();
  }

  private receive(frame: Buffer): void {
    const outer = this.waiting; // in tests the client asks again before an answer has returned
    const waiting: (() => void)[] = (this.waiting = []);
    try {
      const request = readRequest(frame);
      const answer = answerTo(request, this.player);
      if (answer) this.send({ ...request, ...answer });
      for (const run of waiting) run();
    } catch (error) {
      console.error('world: game socket', error);
      this.close();
    } finally {
      this.waiting = outer;
    }
  }
}
