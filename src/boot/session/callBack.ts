import { NetSession } from '../../net/session/NetSession';

/** Hands the answer to whoever asked: the first thing they left with the request. */
export function callBack(answer: object, [listener]: unknown[]): void {
  if (typeof listener === 'function') listener(answer);
}

/** The same for an answer that may be a refusal: the player is told, too. */
export function callBackAnyway(module: number, cmd: number) {
  return (answer: { err: number }, args: unknown[]): void => {
    if (answer.err > 0) NetSession.Ins.onServerError(module, cmd, answer.err);
    callBack(answer, args);
  };
}
