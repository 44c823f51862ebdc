import { randomUUID } from 'node:crypto';
import type { SentServer } from '../../src/boot/config/ServerEntry';
import { hasState, isOld } from '../states/states';

export interface Account {
  readonly name: string;
  /** Of the last login. The account servers get it, too. */
  token: string;
  /** The servers that the player has entered, the last one first. */
  servers: number[];
  /** What the player has on each server. */
  readonly roles: Map<number, SentServer['ownRole']>;
}

const accounts = new Map<string, Account>();

/** Undefined when the name is taken. */
export function register(name: string): Account | undefined {
  if (!name || accounts.has(name)) return undefined;
  const account: Account = { name, token: '', servers: [], roles: new Map() };
  accounts.set(name, account);
  return account;
}

export const accountOf = (name: string) => accounts.get(name);

/**
 * We forget our accounts when we stop, and devices don't: a name that a client made up before, which is the time of its
 * first start, is known again. So are those that begin in a saved state.
 */
export function login(name: string): Account | undefined {
  const account = accounts.get(name) ?? (isOld(name) || hasState(name) ? register(name) : undefined);
  if (account) account.token = randomUUID();
  return account;
}

/** The player goes to the server, where they have a role once its account server has let them in. */
export function noteEntered(name: string, server: number, role?: SentServer['ownRole']): void {
  const account = accounts.get(name);
  if (!account) return;
  account.servers = [server, ...account.servers.filter(other => other !== server)];
  if (role) account.roles.set(server, role);
}
