import { RoleModule } from '../../../player/RoleModule';
import { VipLevelTable } from '../../../player/vip/vipTables';

/** The player sees so many levels above their own. */
const AHEAD = 3;

/** From 0 on. */
export function shownLevels(): number[] {
  const levels = VipLevelTable.store.getValues().toArray();
  return levels.map(({ level }) => level).filter(level => level <= RoleModule.Ins.vip.vipLevel + AHEAD);
}

/** The first one whose gift has not been bought, up to that level. */
export const giftLevel = (last = Number.POSITIVE_INFINITY): number | undefined =>
  shownLevels().find(level => level <= last && !RoleModule.Ins.vip.vipGifts[level]);
