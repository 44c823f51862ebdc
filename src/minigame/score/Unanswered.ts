import { NetSession } from '../../net/session/NetSession';

/**
 * Results of games that the server has not answered yet. They or their answers may get lost, perhaps with the connection:
 * whoever keeps them tells them again when the player's data has come anew.
 */
export class Unanswered<Result extends object> {
  private readonly results = new Set<Result>();

  /** `send` gives the result along, as the first of the request's arguments. */
  constructor(private readonly send: (result: Result) => void) {}

  tell(result: Result): void {
    this.results.add(result);
    this.send(result);
  }

  /** Those that no answer will come to any more. */
  get lost(): Result[] {
    return this.all.filter(result => !NetSession.Ins.awaitsAnswerFor(result));
  }

  get all(): Result[] {
    return [...this.results];
  }

  /** For servers that reward each result once. */
  tellAgain(): void {
    for (const result of this.lost) this.send(result);
  }

  /** The server has answered, perhaps with a refusal. */
  settle(result: Result): void {
    this.results.delete(result);
  }

  clear(): void {
    this.results.clear();
  }
}
