import { randomUUID } from 'node:crypto';
import { port } from '../../../src/engine/port';
import { stateOf } from '../../states/states';
import { enrolled, type Player } from '../server/Player';

interface Role {
  readonly player: Player;
  /** Opens the game for the role; each login makes a new one. */
  enterKey: string;
}

/** Lower ids are robots. */
const FirstRole = 100_001;

/** By account. */
const roles = port(new Map<string, Role>());

/** The account's role, made when there is none. */
export function roleOf(accountId: string): { role: Role; isNew: boolean } {
  const known = roles.get(accountId);
  const role = known ?? { player: enrolled(FirstRole + roles.size, stateOf(accountId)), enterKey: '' };
  role.enterKey = randomUUID();
  roles.set(accountId, role);
  return { role, isNew: !known };
}

export const findRole = (roleId: number | string): Role | undefined =>
  [...roles.values()].find(({ player }) => player.roleId === Number(roleId));
