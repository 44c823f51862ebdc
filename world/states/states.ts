import type { Player } from '../game/server/Player';
import { beginner } from './beginner';
import { newcomer } from './newcomer';
import { veteran } from './veteran';

/** What a new player has done and owns. In tests `enterGame(veteran)`. */
export type State = (player: Player) => void;

/** Made when somebody asks: while the files load, states and services wait for each other. */
const states = () => new Map<string, State>(Object.entries({ beginner, newcomer, veteran }));

const startedAt = Date.now();

/** A client made the name up before we started: it is the time of its own first start. */
export const isOld = (account: string): boolean => /^\d{13}$/.test(account) && Number(account) < startedAt;

/**
 * The account "veteran" begins in the state of that name, and so does "veteran2". All others are beginners, unless the
 * world was started with another state: `WORLD_STATE=newcomer`. Whom we have forgotten need not learn the game again.
 */
export const stateOf = (account: string): State =>
  named(account) ?? states().get(process.env['WORLD_STATE'] ?? '') ?? (isOld(account) ? newcomer : beginner);

export const hasState = (account: string): boolean => Boolean(named(account));

const named = (account: string) => states().get(account.replace(/\d+$/, ''));
