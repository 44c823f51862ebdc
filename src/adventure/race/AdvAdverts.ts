import { readJson } from '../../core/base/readJson';
import { RandomUtil } from '../../core/math/RandomUtil';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { AdvAdRewardType } from './AdvAdRewardType';
import type { AdInfo } from './AdvMsg';
import { AdvPhase, getPhase } from './advSchedule';

/** On the player's device: when an advert was offered last, and the place of the next one's reward among those left. */
const TIME_KEY = 'adv_ad_time';
const PICK_KEY = 'adv_ad_pick';

/** Seconds between two offers, unless the game's values say otherwise. */
const USUAL_INTERVAL = 7200;

const config = (key: string, byDefault = 0) => Number(ConfigTable.get(key)?.param ?? byDefault);

/** The adverts that the contest offers now and then. */
export class AdvAdverts {
  info?: AdInfo;

  get perDay(): number {
    return config('AdvAdDailyMax');
  }

  get leftToday(): number {
    return this.perDay - (this.info?.watchedToday ?? 0);
  }

  /** Seconds until another one can be watched. */
  get pause(): number {
    const { lastWatchDt = 0 } = this.info ?? {};
    return lastWatchDt ? Math.max(0, lastWatchDt + config('AdvAdCooldown') - TimeMgr.Ins.serverTime()) : 0;
  }

  /** The contest's screen offers one. */
  get isReady(): boolean {
    if (getPhase() !== AdvPhase.Challenging || this.leftToday <= 0 || !this.kinds.length) return false;
    return TimeMgr.Ins.serverTime() - this.lastTime > config('AdvAdInterval', USUAL_INTERVAL);
  }

  /** The player waits for the very first one, too. */
  private get lastTime(): number {
    return UserCacheMgr.Ins.getData<{ time: number }>(TIME_KEY)?.time ?? this.rest();
  }

  /** The next one takes its time from now on. */
  private rest(): number {
    const time = TimeMgr.Ins.serverTime();
    UserCacheMgr.Ins.setData(TIME_KEY, { time });
    return time;
  }

  // ---------------------------------------------------------------- what the next one pays

  /** Those that the player can still have today. */
  private get kinds(): readonly AdvAdRewardType[] {
    const limits = readJson<[kind: AdvAdRewardType, limit: number][]>(
      ConfigTable.get('AdvAdRewardLimits')?.param,
      'AdvAdRewardLimits',
    );
    return (limits ?? [])
      .filter(([kind, limit]) => (this.info?.kindCounts?.getByKey(kind) ?? 0) < limit)
      .map(([kind]) => kind);
  }

  /** By chance, but then the same until the player has watched it or turned it down. */
  get offered(): AdvAdRewardType | undefined {
    const { kinds } = this;
    const { pick = -1 } = UserCacheMgr.Ins.getData<{ pick: number }>(PICK_KEY) ?? {};
    if (kinds[pick] || !kinds.length) return kinds[pick];
    const drawn = RandomUtil.rangeInt(0, kinds.length - 1);
    UserCacheMgr.Ins.setData(PICK_KEY, { pick: drawn });
    return kinds[drawn];
  }

  /** It was watched, or turned down. */
  finish(): void {
    UserCacheMgr.Ins.removeData(PICK_KEY);
    this.rest();
  }
}
