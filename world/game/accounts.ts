import { randomUUID } from 'node:crypto';

interface Role {
  readonly roleId: number;
  readonly name: string;
  /** Server seconds */
  readonly createTime: number;
  /** Opens the game for the role; each login makes a new one. */
  enterKey: string;
}

/** Lower ids are robots. */
const FirstRole = 100_001;

const roles = new Map<string, Role>();

export const now = (): number => Math.ceil(Date.now() / 1000);

/** The account's role, made when there is none. */
export function roleOf(accountId: string): { role: Role; isNew: boolean } {
  const known = roles.get(accountId);
  const roleId = FirstRole + roles.size;
  const role = known ?? { roleId, name: `道友${roleId % 100_000}`, createTime: now(), enterKey: '' };
  role.enterKey = randomUUID();
  roles.set(accountId, role);
  return { role, isNew: !known };
}

export function findRole(roleId: number, enterKey: string): Role | undefined {
  return [...roles.values()].find(role => role.roleId === roleId && role.enterKey === enterKey);
}
