import type { Player } from '../game/server/Player';
import { newcomer } from './newcomer';
import { veteran } from './veteran';

/** What a new player has done and owns. In tests `enterGame(veteran)`. */
export type State = (player: Player) => void;

const states = new Map<string, State>(Object.entries({ newcomer, veteran }));

/** The account "veteran" begins in the state of that name, and so does "veteran2". All others are newcomers. */
export const stateOf = (account: string): State => named(account) ?? newcomer;

export const hasState = (account: string): boolean => Boolean(named(account));

const named = (account: string) => states.get(account.replace(/\d+$/, ''));
