import { RegisterClass } from '../../../core/base/RegisterClass';
import { BattleCamp } from '../../../data/BattleEnum';
import type { Label } from '../../../engine/components/Label';
import { Widget } from '../../../engine/components/Widget';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { Tween } from '../../../engine/tween';
import type { BattleSceneInfo } from '../../BattleSceneInfo';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { SpeedFactor } from '../../BattleViewEnum';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';
import { tweenBar } from '../stage/ClipPosUtil';

/** Battles without an end have a higher limit, which nobody needs to see. */
const SHOWN_LIMIT = 100;
/** Below the upper edge of the screen. */
const TOP = 116;

/** Life of a boss, over the whole width of the screen. */
@RegisterClass('BossHpBar')
export class BossHpBar extends BattleSceneComponent {
  @field bar?: Node;
  /** Shows for a moment what was lost. */
  @field trail?: Node;
  @field hpWidth = 370;
  @field roundLabel?: Label;
  @field rateLabel?: Label;
  private hpTween?: Tween<Node>;

  override onEnter(): void {
    const widget = this.getComponent(Widget);
    if (!widget) return;
    widget.top = TOP;
    widget.align();
  }

  override onSceneInfo({ round, maxRound }: BattleSceneInfo): void {
    if (this.roundLabel) this.roundLabel.string = maxRound < SHOWN_LIMIT ? `回合 ${round}/${maxRound}` : '';
  }

  override setSpeed(speed: number): void {
    super.setSpeed(speed);
    if (this.rateLabel) this.rateLabel.string = `${Math.round((speed / SpeedFactor) * 10) / 10}倍速`;
  }

  override onSideInfo(sides: readonly BattleSideInfo[]): void {
    const { bar, trail, hpWidth } = this;
    const { sumHp = 0, maxHp = 0 } = sides.find(({ camp }) => camp === BattleCamp.Defender) ?? {};
    if (maxHp <= 0) this.reset();
    else if (bar && trail) this.hpTween = tweenBar(bar, trail, (sumHp / maxHp) * hpWidth, this.hpTween);
  }

  override reset(): void {
    this.hpTween?.stop();
    this.hpTween = undefined;
    for (const each of [this.bar, this.trail]) if (each) each.width = this.hpWidth;
  }

  override clear(): void {
    this.reset();
  }
}
