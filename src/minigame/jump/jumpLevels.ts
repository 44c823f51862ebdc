import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { type JumpConfig, JumpPlatformKind } from './jumpRules';

/** Before the login nobody knows the player: the device keeps how far they are, for a day. */
interface LevelRecord {
  time: number;
  level: number;
}

const KEY = 'jumpLevelRecord';

/** The points that each level asks for. */
export const jumpTargets: readonly number[] = [100, 150, 200, 300, 500];

/** The highest level that can be played. */
export function openLevel(): number {
  const { time, level } = UserCacheMgr.Ins.getGlobal<LevelRecord>(KEY) ?? { time: 0, level: 1 };
  return TimeMgr.Ins.serverTime() - time <= DAY && jumpTargets[level - 1] ? level : 1;
}

export function passLevel(level: number): void {
  const next = Math.min(level + 1, jumpTargets.length);
  const record: LevelRecord = { time: TimeMgr.Ins.serverTime(), level: Math.max(openLevel(), next) };
  UserCacheMgr.Ins.setGlobal(KEY, record);
}

const { normal, mul, move } = JumpPlatformKind;

/** For all levels. */
export const levelConfig: JumpConfig = [
  [
    [10, normal, '', 1500],
    [11, normal, '', 1500],
    [12, normal, '', 1500],
    [13, move, '', 2000],
    [14, mul, '', 2000],
    [15, normal, '', 1500],
  ],
  [200, 500],
  20,
  10,
  2,
  10,
  [
    ['游戏规则：'],
    ['1.按住蓄力，松开起跳，越久跳得越远'],
    ['2.跳上下一块踏石得10分，正中圆心得20分'],
    ['3.跳上标有“×2”的踏石，得分翻倍'],
    ['4.标有“滑”的踏石会让你继续向前滑行'],
    ['5.落空即结束，达到目标分数即可过关'],
  ],
  '',
  10,
];
