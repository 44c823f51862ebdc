import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { scheduleOf } from '../../core/open/FeatureScheduleTable';
import { ResPath } from '../../core/res/ResPath';
import { weekdayOf } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { RankType } from '../../data/RankType';
import { RedDotKey } from '../../data/RedDotKey';
import type { RewardRow } from '../../ui/common/rank/RankBoardEntry';
import { BossEvent } from '../BossEvent';
import { bossHero } from '../bossHero';
import { BossDamageRewardTable, type BossTierRow, BossTierTable, type DamageBox } from '../bossTables';
import { hasChallengedToday } from '../lastChallenge';
import { type WorldBossInfo, WorldBossMsg } from './WorldBossMsg';
import { WorldBossProxy } from './WorldBossProxy';

const weekday = () => weekdayOf(TimeMgr.Ins.serverTime(false));

/** A boss for each weekday, whom the player may challenge as often as they like. */
@RegisterManager
@RegisterClass('WorldBossModule')
export class WorldBossModule extends BossEvent<WorldBossInfo> {
  static get Ins() {
    return single(WorldBossModule);
  }

  private lastTier?: BossTierRow;

  constructor() {
    super({
      feature: FeatureId.BossEvent,
      battleType: BattleType.WorldBoss,
      rankType: RankType.WorldBossRank,
      dot: RedDotKey.WorldBoss,
      name: '为祸一方',
      rankBoard: 'WorldBossRankBoard',
      rewardBoard: 'WorldBossRewardBoard',
      msg: WorldBossMsg,
    });
  }

  override onLogout(): void {
    super.onLogout();
    this.lastTier = undefined;
  }

  protected override requestInfo(): void {
    WorldBossProxy.Ins.getInfo();
  }

  protected override resultIn({ maxHurt, rewardedIds = [] }: WorldBossInfo) {
    return { damage: maxHurt, boxes: rewardedIds.length };
  }

  override checkRedDot(): boolean {
    return !hasChallengedToday();
  }

  // ---------------------------------------------------------------- the day's boss

  private get window() {
    const [spec] = scheduleOf(FeatureId.BossEvent);
    return spec && TimeMgr.Ins.dailyWindow(spec);
  }

  private get todaysTier(): BossTierRow | undefined {
    return this.window?.openDay.includes(weekday()) ? BossTierTable.get(weekday()) : undefined;
  }

  /** On a day without an event the boxes of the day before are still seen. */
  get currentTier(): BossTierRow | undefined {
    this.lastTier = this.todaysTier ?? this.lastTier;
    return this.lastTier;
  }

  rewardRowsOf(group: number | undefined): DamageBox[] {
    return BossDamageRewardTable.store
      .getValues()
      .toArray()
      .filter(row => row.group === group);
  }

  override get boxes(): readonly DamageBox[] {
    return this.rewardRowsOf(this.currentTier?.code);
  }

  override dailyRewardRows(): RewardRow[] {
    return this.todaysTier ? super.dailyRewardRows() : [];
  }

  override get bossCode(): number {
    return bossHero(this.todaysTier);
  }

  override get landscape(): string {
    return ResPath.uiPath('bg/bg_boss_lava');
  }

  override get nextBoss() {
    const tier = BossTierTable.get((weekday() % 7) + 1);
    const code = bossHero(tier);
    return code ? { title: '明日预告', code, image: ResPath.iconPath(tier!.bossImage) } : undefined;
  }

  override get countdown(): string {
    const { closeTime } = this.window ?? {};
    const left = closeTime ? TimeMgr.Ins.secondsUntil(closeTime) : 0;
    return left > 0 ? `${TimeMgr.Ins.formatCountdown(left)}后消失` : '';
  }

  // ---------------------------------------------------------------- challenges

  override get obstacle(): string {
    return this.currentTier ? '' : '今日没有妖魔作乱';
  }

  protected override strike(): void {
    WorldBossProxy.Ins.challenge({ code: this.currentTier!.code });
  }
}
