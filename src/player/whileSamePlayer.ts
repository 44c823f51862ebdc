import { RoleModule } from './RoleModule';

/** For answers from outside the game server: they may come when somebody else plays, and then count for nobody. */
export function whileSamePlayer<Args extends unknown[]>(done: (...args: Args) => void): (...args: Args) => void {
  const roleId = RoleModule.Ins.info?.roleId;
  return (...args) => {
    if (RoleModule.Ins.info?.roleId === roleId) done(...args);
  };
}
