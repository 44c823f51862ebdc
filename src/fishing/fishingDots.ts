import { TaskKind } from '../bag/task/TaskEnum';
import { TaskModule } from '../bag/task/TaskModule';
import { EATYE } from '../data/EATYE';
import { FeatureId } from '../data/FeatureId';
import { activityDotKey, RedDotKey } from '../data/RedDotKey';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { canBreakThrough } from './canBreakThrough';
import { TackleKind } from './FishingEnum';
import type { FishingModule } from './FishingModule';

/** The dots of the four pieces. */
export const tackleDots: Readonly<Record<TackleKind, RedDotKey>> = {
  [TackleKind.Rod]: RedDotKey.FishRod,
  [TackleKind.Line]: RedDotKey.FishLine,
  [TackleKind.Hook]: RedDotKey.FishHook,
  [TackleKind.Float]: RedDotKey.FishFloat,
};

const checks: { readonly [key in RedDotKey]?: (fishing: FishingModule) => boolean } = {
  [RedDotKey.FishRod]: fishing => fishing.tackle.canUpgrade(TackleKind.Rod),
  [RedDotKey.FishLine]: fishing => fishing.tackle.canUpgrade(TackleKind.Line),
  [RedDotKey.FishHook]: fishing => fishing.tackle.canUpgrade(TackleKind.Hook),
  [RedDotKey.FishFloat]: fishing => fishing.tackle.canUpgrade(TackleKind.Float),
  [RedDotKey.FishingBounty]: () => TaskModule.Ins.hasClaimable(TaskKind.FishBounty),
  [RedDotKey.FishPowerFull]: fishing => fishing.isPowerFull,
  [RedDotKey.FishCatchWaiting]: fishing => !fishing.autoFishing && fishing.caughtFish !== undefined,
  [RedDotKey.FishNewIsland]: fishing => fishing.handbook.hasNewIsland,
  [RedDotKey.FishBreak]: () => canBreakThrough(),
  [RedDotKey.FishSets]: fishing => fishing.handbook.hasActivatable,
  [RedDotKey.FishBagNew]: fishing => fishing.newInBag,
  [RedDotKey.FishBaitNew]: fishing => fishing.baits.hasNew,
};

const keys = Object.keys(checks).map(Number) as RedDotKey[];

export function addFishingDots(fishing: FishingModule): void {
  const dots = RedDotMgr.Ins;
  dots.addDotChildren(RedDotKey.FishJarGroup, RedDotKey.FishJar);
  const below = keys.filter(key => key !== RedDotKey.FishBagNew);
  dots.addDotChildren(RedDotKey.Fishing, [...below, RedDotKey.FishJarGroup, activityDotKey(EATYE.Act1109)]);
  for (const key of keys) dots.registerDotCheck(key, () => checks[key]!(fishing), fishing, FeatureId.Fishing);
}

export function refreshDots(...some: readonly RedDotKey[]): void {
  for (const key of some) RedDotMgr.Ins.refreshDot(key);
}
