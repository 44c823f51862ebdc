import { JsonUtil } from '../base/JsonUtil';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { OpenConditionType } from '../enums/OpenConditionType';
import { OpenValueType } from '../enums/OpenValueType';
import type { EventComponent } from '../events/EventComponent';
import { TouchEventType } from '../events/TouchEventType';
import { Logger } from '../log/Logger';
import { FunctionOpenTable } from '../tables/FunctionOpenTable';
import type { DailyWindow } from '../time/dailyWindow';
import { TimeMgr } from '../time/TimeMgr';
import { FeatureScheduleTable } from './FeatureScheduleTable';
import { type OpenCheck, openCheck, openRules } from './openRules';
import { toast } from './toast';

/** Of the data tables: the kind, and what it compares with. */
export type OpenCondition = readonly [kind: OpenConditionType, a?: number, b?: number];

type ValueProvider = (arg?: number) => number | boolean;
type OpenHandler = (gate: FunctionOpenMgr) => void;

interface Watcher {
  fid: number;
  threshold: number;
  handler: OpenHandler;
  target: object;
}

/** `openIndex`: which of several windows is open now. */
type OpenTimeInfo = OpenCheck & Partial<DailyWindow> & { openIndex?: number };

/** Knows which functions of the game are open for the player, and tells those who wait for one. */
@RegisterClass('FunctionOpenMgr')
export class FunctionOpenMgr {
  static get Ins() {
    return single(FunctionOpenMgr);
  }

  /** Function ids that the server has closed. */
  readonly serverClosed = new Map<number, boolean>();
  /** By function id. Everybody who asks gets the same record. */
  private readonly cache = new Map<number, OpenCheck>();
  private readonly providers = new Map<OpenValueType, ValueProvider>();
  /** The lowest threshold first. */
  private readonly watchers = new Map<OpenValueType, readonly Watcher[]>();

  /** A function without a condition is open. */
  checkOpen(id: number, showTip = true): OpenCheck {
    const check = this.resultOf(id);
    if (showTip && !check.allow) toast.show(check.ext.tip ?? '');
    return check;
  }

  /** Fills a fresh `openCheck()`. */
  evaluate([kind, a = 0, b = 0]: OpenCondition, result: OpenCheck): void {
    result.condition = kind;
    const rule = openRules[kind];
    if (!rule) return;
    const value = (type: OpenValueType, arg?: number) => this.getValue(type, arg);
    result.allow = rule.allows(value, a, b);
    Object.assign(result.ext, rule.details(a, b));
    const isLevelAndVip = kind === OpenConditionType.LevelOrVip || kind === OpenConditionType.LevelAndVip;
    result.levelEdge = isLevelAndVip && result.allow && value(OpenValueType.RoleLevel) === a;
  }

  resetCache(): void {
    this.cache.clear();
  }

  clearCache(kinds: readonly OpenConditionType[]): void {
    this.forget(({ condition }) => kinds.includes(condition!));
  }

  /** What is open stays open. */
  dropDenied(kinds: readonly OpenConditionType[]): void {
    this.forget(({ allow, condition }) => !allow && kinds.includes(condition!));
  }

  registerValue(type: OpenValueType, provider: ValueProvider, thisObj?: object): void {
    if (this.providers.has(type)) throw new Error(`${OpenValueType[type]} already has a provider`);
    this.providers.set(type, provider.bind(thisObj));
  }

  getValue(type: OpenValueType, arg?: number): number {
    return Number(this.providers.get(type)?.(arg) ?? 0);
  }

  /** The value has changed. Watchers whose threshold it has reached are called until their function is open. */
  notifyValue(type: OpenValueType): void {
    this.forget(({ condition }) => openRules[condition!]?.reads.includes(type));
    const watchers = this.watchers.get(type);
    if (!watchers?.length) return;
    const value = this.providers.has(type) ? this.getValue(type) : Number.POSITIVE_INFINITY;
    for (const { fid, threshold, handler, target } of watchers) {
      if (threshold > value) break;
      handler.call(target, this);
      if (this.checkOpen(fid, false).allow) this.unwatchOpen(fid);
    }
  }

  /** False for a function without a condition: it is open already. */
  watchOpen(fid: number, handler: OpenHandler, target: object): boolean {
    if (!FunctionOpenTable.get(fid)) return false;
    const [kind, ...thresholds] = conditionOf(fid);
    const rule = openRules[kind!];
    if (rule?.unwatched) throw unwatchable(fid, kind!);
    rule?.reads.forEach((type, i) => {
      const watchers = this.watchers.get(type) ?? [];
      if (watchers.some(watcher => watcher.fid === fid)) throw new Error(`Function ${fid} is already watched`);
      const added = [...watchers, { fid, threshold: thresholds[i] ?? 0, handler, target }];
      this.watchers.set(
        type,
        added.sort((x, y) => x.threshold - y.threshold || x.fid - y.fid),
      );
    });
    return true;
  }

  unwatchOpen(fid: number): boolean {
    if (!FunctionOpenTable.get(fid)) return false;
    const [kind] = conditionOf(fid);
    const rule = openRules[kind!];
    if (rule?.unwatched && !rule.reads.length) throw unwatchable(fid, kind!);
    for (const [type, watchers] of this.watchers) {
      this.watchers.set(
        type,
        watchers.filter(watcher => watcher.fid !== fid),
      );
    }
    return true;
  }

  /** Whether it is open, with its daily window: the present one, else the next. */
  getOpenTimeInfo(id: number): OpenTimeInfo {
    const check = this.checkOpen(id, false);
    const row = FeatureScheduleTable.get(id);
    if (!row) return { isOpen: true, todayOpen: true, openDesc: '每天', ...check };
    const windows = (row.schedule ?? []).map(spec => TimeMgr.Ins.dailyWindow(spec));
    const openIndex = windows.findIndex(window => window.isOpen);
    if (openIndex >= 0) return { ...windows[openIndex], openIndex, ...check };
    const [first, ...others] = windows;
    return { ...others.reduce((next, other) => (other.nextOpen <= next!.nextOpen ? other : next), first), ...check };
  }

  /** Calls back for each click while the function is open; else the player is told why not. */
  guardClick(button: EventComponent, id: number, callback: () => void, target: object): void {
    const onClick = () => {
      if (this.checkOpen(id).allow) callback.call(target);
    };
    button.on(TouchEventType.Click, onClick, target);
  }

  private resultOf(id: number): OpenCheck {
    if (!FunctionOpenTable.get(id)) return openCheck(id);
    if (this.serverClosed.get(id)) {
      return { ...openCheck(id), allow: false, ext: { tip: '未开启', source: 'server' } };
    }
    let check = this.cache.get(id);
    if (check) return check;
    check = openCheck(id);
    const condition = conditionOf(id);
    if (condition.length) this.evaluate(condition, check);
    this.cache.set(id, check);
    return check;
  }

  private forget(test: (check: OpenCheck) => unknown): void {
    for (const [id, check] of this.cache) if (test(check)) this.cache.delete(id);
  }
}

const unwatchable = (fid: number, kind: OpenConditionType) =>
  new Error(`Function ${fid} can't be watched: ${OpenConditionType[kind]}`);

function conditionOf(fid: number): OpenCondition | [] {
  const text = FunctionOpenTable.get(fid)?.condition;
  try {
    return JsonUtil.parse<OpenCondition>(text) ?? [];
  } catch (error) {
    Logger.error(`Function ${fid}: its condition can't be read from`, text, error);
    return [];
  }
}
