import type { Thing } from '../../bag/item/ItemTable';
import { ConfigUtil } from '../../core/config/ConfigUtil';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { CanInfo, PowerInfo } from './FriendMsg';
import { TributeTable } from './TributeTable';

// 贡品: what all screens know of a tribute. Times are server seconds, `now` among them.

/** The player holds at most so many, each of another level. */
export const MOST_HELD = 3;

/** What the player can do with one. */
export enum CanType {
  /** Nobody occupies it. */
  EMPTY = 1,
  /** Somebody else does. */
  SNATCH = 2,
  /** The player does. */
  MINE = 3,
  /** It has yet to appear. */
  MAKING = 4,
}

/** In lists, those that have yet to appear come last. */
export enum CanGroup {
  NORMAL = 1,
  SPECIAL = 2,
}

/** Nothing when there is none. */
export function canTypeOf(can: CanInfo | undefined, now: number, ownId: number): CanType | undefined {
  if (!can?.level) return undefined;
  if (can.refreshDt > now) return CanType.MAKING;
  if (!can.roleId) return CanType.EMPTY;
  return can.roleId === ownId ? CanType.MINE : CanType.SNATCH;
}

interface TributeRow {
  canInfo?: { canInfo?: CanInfo };
  canType?: CanType;
  canGroup?: CanGroup;
}

/** The best ones first; players without any come last. */
export const byTribute = (a: TributeRow, b: TributeRow): number =>
  Number(!a.canType) - Number(!b.canType) ||
  (a.canGroup ?? 0) - (b.canGroup ?? 0) ||
  (b.canInfo?.canInfo?.level ?? 0) - (a.canInfo?.canInfo?.level ?? 0) ||
  (a.canType ?? 0) - (b.canType ?? 0);

/** Why the player may not turn to it; nothing when they may. `held`: the tributes that they hold. */
export function refusalOf(can: CanInfo | undefined, held: readonly { canInfo: CanInfo }[], ownId: number) {
  if (!can?.level) return tributeTexts.none;
  if (held.length >= MOST_HELD) return tributeTexts.full;
  const isSameLevel = held.some(({ canInfo }) => canInfo.level === can.level);
  return isSameLevel && can.roleId !== ownId ? tributeTexts.sameLevel : undefined;
}

/** For how many seconds it has to be occupied. `occupyNum` stands in `PowerInfo`. */
export function occupyTimeOf(level: number, occupyNum = -1): number {
  const times = TributeTable.get(level)?.occupyTimes ?? [];
  return times[occupyNum] || times.at(-1) || 0;
}

/** What it costs to open one at once that has so many seconds left. Below `until` seconds it costs less. */
export function quickOpenCost(level: number, remaining: number): { price?: Thing; until: number } {
  const [step, [first] = []] = TributeTable.get(level)?.quickOpenCost ?? [0];
  if (!step || !first) return { until: 0 };
  const steps = Math.ceil(Math.max(0, remaining) / step);
  const [kind, code, num] = first;
  return { price: [kind, code, num * steps], until: Math.max(0, (steps - 1) * step) };
}

/** Seconds until the next point of stamina is there; 0 when none is on its way. */
export function nextPowerIn(power: PowerInfo | undefined, now: number): number {
  if (!power?.recoverDt) return 0;
  return Math.max(0, power.recoverDt + (ConfigUtil.getConfig('canPowerRecoverTime') ?? 0) - now);
}

const hms = (seconds: number) => TimeMgr.Ins.formatHMS(seconds);

export const tributeTexts = {
  // why something can't be done
  none: '该玩家暂无贡品',
  full: `最多同时占领${MOST_HELD}个贡品`,
  sameLevel: '同种贡品只能占领一个',
  over: '占领时间已结束',
  changed: '该贡品已被他人占领',
  emptySlot: '暂无贡品，快去抢夺吧',
  emptyTeam: '请先安排灵将防守',

  // how one stands
  free: '无人占领',
  waiting: '等待领取',
  ready: '可领取',
  occupied: (left: number) => `${hms(left)}后收获`,
  making: (left: number) => `${hms(left)}后出现`,
  held: hms,

  confirmAbandon: '放弃后将无法获得该贡品，确定不要它了吗？',
} as const;
