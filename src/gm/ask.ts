import type { Thing } from '../bag/item/ItemTable';
import { type GmAnswer, GmProxy } from './GmProxy';

/** Has the server carry out the command with that word. */
export function ask(cmd: string, fields?: object, onAnswer?: (answer: GmAnswer) => void): void {
  GmProxy.Ins.sendGmCommand(fields ? { cmd, extra: JSON.stringify(fields) } : { cmd }, [onAnswer]);
}

/** The player gets these things, and sees them. */
export const grant = (things: readonly Thing[]): void => ask('AddRewards', { rewards: JSON.stringify(things) });
