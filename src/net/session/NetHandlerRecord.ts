import type { MessageClass } from '../message/MessageClass';

/** Gets the answer or push, and the arguments that came with the request. */
export type NetCallback = (message: object, args: unknown[]) => void;

/** What the session knows of one command. */
export interface NetHandlerRecord {
  /** For log lines. */
  readonly name: string;
  readonly messageClass: MessageClass;
  readonly callback?: NetCallback | null;
  /** Not sent again while it waits for its answer; with "same", another one that says something else is. */
  readonly once?: boolean | 'same';
  /** The arguments also come back with an answer after the time-out. */
  readonly isPatient?: boolean;
  /** The callback also gets answers with an `err`, which else go to the error handler. */
  readonly handleErrors?: boolean;
  /** A request that nobody answers: there is nothing to wait for. */
  readonly isTold?: boolean;
}
