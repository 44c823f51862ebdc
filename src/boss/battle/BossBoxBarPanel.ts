import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { BattleView } from '../../battle/view/scene/BattleView';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { TimerMgr } from '../../core/time/TimerMgr';
import { BattleCamp } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import type { BossEvent } from '../BossEvent';
import { BossEventType } from '../BossEventType';
import { bossEvents } from '../bossEvents';
import { sampleBosses } from '../sampleBosses';
import { WorldBossModule } from '../world/WorldBossModule';
import { BoxFlights } from './BoxFlights';

/** Of the boxes that are counted, from the upper edge of the screen. */
const BELOW_EDGE = 83;
/** Seconds after the last box. */
const UNTIL_RESULT = 0.5;

/**
 * A boss battle. For each box that it has opened one flies into a corner as soon as the damage is high enough, and those
 * that are left at its end.
 */
@RegisterClass('BossBoxBarPanel')
export class BossBoxBarPanel extends BattleView {
  private readonly box = this.g('box');
  private readonly count = this.c('boxCount', GameLabel);
  private flights!: BoxFlights;
  private event!: BossEvent;
  private uuid = '';
  /** Of damage, the next one first. */
  private thresholds: number[] = [];
  private damage = 0;
  private boxesLeft = 0;
  private resultTimer = 0;

  protected override onInit(): void {
    super.onInit();
    this.flights = new BoxFlights(this.box);
  }

  override onOpen(args: this['args']): void {
    super.onOpen(args);
    this.event = bossEvents().find(({ rules }) => rules.battleType === args.battleType)!;
    const uuid = BattleModule.Ins.getScene(args.battleType)?.current ?? '';
    if (uuid === this.uuid) return; // it is watched already
    this.clearBoxes();
    this.uuid = uuid;
    const { boxes, newBoxCount, battleUuid } = this.event;
    this.thresholds = boxes.map(({ hurt }) => hurt);
    this.boxesLeft = uuid === battleUuid ? newBoxCount : 0;
    this.box.active = this.count.node.active = boxes.length > 0;
    this.box.y = this.root!.height / 2 - BELOW_EDGE;
    this.count.node.y = this.box.y - 24;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(WorldBossModule.Ins, BossEventType.BossDamaged, this.onDamage);
    this.listen(BattleModule.Ins, BattleModuleEventType.ResultSkipped, this.onBattleEnded);
  }

  /** Nobody will see how it has ended. */
  protected override onClose(): void {
    this.clearBoxes();
    if (BattleModule.Ins.getBattle(this.event.battleUuid)?.hasEnded) this.event.endBattle();
    super.onClose();
  }

  private clearBoxes(): void {
    TimerMgr.Ins.remove(this.resultTimer);
    this.flights.clear();
    this.uuid = '';
    this.damage = 0;
    this.count.string = '0';
  }

  /** What heals the boss counts, too. One blow brings one box at most. */
  private onDamage(_source: unknown, [entityId, change]: [entityId: number, change: number]): void {
    if (Math.floor(entityId / 1000) !== BattleCamp.Attacker) this.damage += Math.abs(change);
    if (!this.boxesLeft || !(this.damage >= this.thresholds[0]!)) return;
    this.thresholds.shift();
    this.boxesLeft--;
    this.fly();
  }

  private fly(onLanded?: () => void): void {
    this.flights.send(no => {
      this.count.string = String(no);
      onLanded?.();
    });
  }

  private onBattleEnded(_battles: BattleModule, [uuid]: [string]): void {
    if (uuid !== this.event.battleUuid) return;
    const showResult = () => this.event.showResult(bossEvents().some(({ hasNewRecord }) => hasNewRecord));
    if (!this.boxesLeft) showResult();
    for (; this.boxesLeft; this.boxesLeft--) {
      const isLast = this.boxesLeft === 1;
      this.fly(() => {
        if (isLast) this.resultTimer = TimerMgr.Ins.once(UNTIL_RESULT, showResult);
      });
    }
  }
}

sampleArgs(BossBoxBarPanel, () => {
  sampleBosses();
  const battleType = BattleType.WorldBoss;
  // what the login does
  if (!BattleModule.Ins.getBattleConfig(battleType))
    BattleModule.Ins.setBattleConfig(battleType, { ctrlArg: ResPath.prefabPath('BossField') });
  return { battleType };
});
