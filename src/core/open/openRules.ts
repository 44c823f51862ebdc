import { OpenConditionType as Kind } from '../enums/OpenConditionType';
import { OpenValueType as Value } from '../enums/OpenValueType';
import { TimeMgr } from '../time/TimeMgr';

/** Whether a function is open and, for the player and the screens, what it needs. */
export interface OpenCheck {
  id?: number;
  /** The kind of condition that decided. */
  condition?: Kind;
  allow: boolean;
  /** Open, and the role has just the level that a condition on level and VIP names. */
  levelEdge: boolean;
  ext: OpenDetails;
}

interface OpenDetails {
  /** Why not; also there when it is open. */
  tip?: string;
  needLevel?: number;
  needVip?: number;
  /** Stage or server day. */
  needValue?: number;
  /** The midnight at which the server's day comes, zoned. */
  openDt?: number;
  source?: 'server';
}

/** What `evaluate` fills. */
export const openCheck = (id?: number): OpenCheck => ({ id, allow: true, levelEdge: false, ext: {} });

interface OpenRule {
  /** The values it depends on. A watcher waits for the first to reach `a` and for the second to reach `b`. */
  reads: readonly Value[];
  /** Nobody can wait for it. */
  unwatched?: true;
  allows(value: (type: Value, arg?: number) => number, a: number, b: number): boolean;
  details(a: number, b: number): OpenDetails;
}

const openDt = (day: number) => TimeMgr.Ins.openDayStartPlus(day);

/** Kinds without a rule are always open. */
export const openRules: Partial<Record<Kind, OpenRule>> = {
  [Kind.Level]: {
    reads: [Value.RoleLevel],
    allows: (value, level) => value(Value.RoleLevel) >= level,
    details: needLevel => ({ needLevel, tip: `${needLevel}级可开启` }),
  },
  [Kind.Vip]: {
    reads: [Value.Vip],
    unwatched: true,
    allows: (value, vip) => value(Value.Vip) >= vip,
    details: needVip => ({ needVip, tip: `VIP${needVip}可开启` }),
  },
  [Kind.LevelOrVip]: {
    reads: [Value.RoleLevel, Value.Vip],
    unwatched: true,
    allows: (value, level, vip) => value(Value.RoleLevel) >= level || value(Value.Vip) >= vip,
    details: (needLevel, needVip) => ({ needLevel, needVip, tip: `${needLevel}级或VIP${needVip}可开启` }),
  },
  [Kind.LevelAndVip]: {
    reads: [Value.RoleLevel, Value.Vip],
    unwatched: true,
    allows: (value, level, vip) => value(Value.RoleLevel) >= level && value(Value.Vip) >= vip,
    details: (needLevel, needVip) => ({ needLevel, needVip, tip: `${needLevel}级及VIP${needVip}可开启` }),
  },
  [Kind.GuildLevel]: {
    reads: [Value.GuildLevel],
    unwatched: true,
    // Open for those without a guild, too.
    allows: (value, level) => value(Value.GuildLevel) <= 0 || value(Value.GuildLevel) >= level,
    details: needLevel => ({ needLevel, tip: `门派${needLevel}级可开启` }),
  },
  [Kind.Tower]: {
    reads: [Value.Tower],
    allows: (value, floor) => value(Value.Tower) > floor,
    details: needLevel => ({ needLevel, tip: `爬塔通关至${needLevel}关可开启` }),
  },
  [Kind.Task]: { reads: [], unwatched: true, allows: () => true, details: () => ({}) },
  [Kind.OpenConditionType_7]: { reads: [], unwatched: true, allows: () => true, details: () => ({}) },
  [Kind.Stage]: {
    reads: [Value.Stage],
    allows: (value, stage) => value(Value.Stage) > stage,
    details: needValue => ({ needValue, tip: `通关${needValue}可开启` }),
  },
  [Kind.OpenDay]: {
    reads: [Value.OpenDay],
    allows: (_, day) => TimeMgr.Ins.openDays() > day,
    details: day => ({ needValue: day, openDt: openDt(day), tip: `开服第${day + 1}天可开启` }),
  },
  [Kind.OpenDayAndLevel]: {
    reads: [Value.OpenDay, Value.RoleLevel],
    allows: (value, day, level) => TimeMgr.Ins.openDays() > day && value(Value.RoleLevel) >= level,
    details: (day, needLevel) => ({
      needValue: day,
      needLevel,
      openDt: openDt(day),
      tip: `开服第${day + 1}天且角色等级${needLevel}级可开启`,
    }),
  },
  [Kind.OpenDaysAndStage]: {
    reads: [Value.OpenDay, Value.Stage],
    allows: (value, day, stage) => TimeMgr.Ins.openDays() >= day && value(Value.Stage) > stage,
    details: (day, stage) => ({ tip: `开服${day}天且通关${stage}可开启` }),
  },
  [Kind.HeroesAndStage]: {
    reads: [Value.HeroCount, Value.Stage],
    allows: (value, heroes, stage) => value(Value.HeroCount) >= heroes && value(Value.Stage) > stage,
    details: (heroes, stage) => ({ tip: `拥有${heroes}个灵将且通关${stage}可开启` }),
  },
  [Kind.Custom]: {
    reads: [Value.Custom],
    unwatched: true,
    allows: (value, arg) => value(Value.Custom, arg) !== 0,
    details: () => ({ tip: '未开启' }),
  },
  [Kind.Enable]: { reads: [], allows: () => false, details: () => ({ tip: '敬请期待' }) },
};
