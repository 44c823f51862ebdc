import type { BattleUnitInfo } from '../../battle/BattleUnitInfo';
import { ViewUpdateFlag } from '../../battle/BattleViewEnum';
import { ModelUnitView } from '../../battle/view/unit/ModelUnitView';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens, type Tween, tween } from '../../engine/tween';
import { CelestialBookModule } from '../../treasure/book/CelestialBookModule';
import { CelestialBookModuleEventType } from '../../treasure/book/CelestialBookModuleEventType';
import { SummonerBookSpine } from '../../treasure/book/SummonerBookSpine';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import { UIMgr } from '../../ui/view/UIMgr';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { SpineQualityType } from '../../ui/widgets/SpinePlayer';
import { boostModes } from '../boost/boostModes';
import { RiskModule } from '../RiskModule';
import { RiskModuleEventType } from '../RiskModuleEventType';
import { TurretTable } from '../TurretTable';

/**
 * The player's own figure beside an endless battle. A tap on it offers boosts; while one runs, the figure strikes
 * without end and tells for how long.
 */
@RegisterClass('BookUnitView')
export class BookUnitView extends ModelUnitView {
  /** Moves while no boost runs, and more so when the player has one. The contest does without it. */
  @field hint?: Node;
  /** Of the boost that runs. */
  @field boost?: Node;
  @field nameLabel?: Label;
  @field rateLabel?: Label;
  @field timeLabel?: Label;
  private isAuto = false;
  /** The hint moves as for somebody who has a boost to use. */
  private isCalling?: boolean;
  /** Seconds, as the label says. */
  private shownTime = -1;

  protected override onEnter(): void {
    this.getComponent(ScaleButton)?.on(TouchEventType.Click, this.offerBoosts, this);
    for (const type of [RiskModuleEventType.BoostItemChanged, RiskModuleEventType.HangupChanged]) {
      RiskModule.Ins.on(type, this.showBoost, this);
    }
    CelestialBookModule.Ins.on(CelestialBookModuleEventType.ShownBookChanged, this.showBook, this);
  }

  protected override onExit(): void {
    this.getComponent(ScaleButton)?.off(TouchEventType.Click, this.offerBoosts, this);
    for (const type of [RiskModuleEventType.BoostItemChanged, RiskModuleEventType.HangupChanged]) {
      RiskModule.Ins.off(type, this.showBoost, this);
    }
    CelestialBookModule.Ins.off(CelestialBookModuleEventType.ShownBookChanged, this.showBook, this);
    if (this.hint) stopTweens(this.hint);
    this.isCalling = undefined;
  }

  // ---------------------------------------------------------------- the figure

  protected override applyUpdate(info: BattleUnitInfo): void {
    const { updateFlags: flags, pos } = info;
    info.updateFlags &= ~ViewUpdateFlag.ALL;
    if (flags & ViewUpdateFlag.POS) {
      this.node.setPosition(pos.x, pos.y);
      this.node.zIndex = 1000 - Math.round(pos.y);
    }
    if (flags & ViewUpdateFlag.MODLE && this.model) {
      this.model.spineQuality = SpineQualityType.HIGH;
      this.model.source = info.modelPath;
      this.showBook();
    }
    if (flags & ViewUpdateFlag.VISIBLE) this.showOrHide();
    if (info.enable !== this.isAuto) {
      this.isAuto = info.enable;
      this.model?.loopAction(this.isAuto ? ModelActionName.GJ : ModelActionName.DJ, true, this.speed);
    }
    this.showBoost();
  }

  private showBook(): void {
    const spine = this.getComponent(SummonerBookSpine);
    if (spine) spine.code = CelestialBookModule.Ins.shownBook;
  }

  /** Who can't be seen is in nobody's way. */
  protected override showOrHide(): void {
    super.showOrHide();
    const button = this.getComponent(ScaleButton);
    if (button) button.enabled = this.node.opacity > 0;
  }

  /** It doesn't run, and nobody hits it. */
  override tigger(action: string, speed = 1): void {
    const isBlow = !['idle', 'run', 'hit'].includes(action);
    if (isBlow && !this.isAuto && !this.silent) {
      this.model?.playActionOnce(ModelActionName.GJ, undefined, true, this.speed * speed);
    }
  }

  // ---------------------------------------------------------------- boosts

  private get turret() {
    const { battleType } = this.getData() ?? {};
    return battleType === undefined ? undefined : boostModes[battleType]?.turret();
  }

  private showBoost(): void {
    const { code = 0 } = this.turret ?? {};
    const { name = '', speedUp = 100 } = TurretTable.get(code) ?? {};
    if (this.nameLabel) this.nameLabel.string = name;
    if (this.rateLabel) this.rateLabel.string = `${speedUp / 100}倍速`;
    this.shownTime = -1;
    this.showTime();
    this.moveHint();
  }

  override update(): void {
    if (this.shownTime !== 0) this.showTime();
  }

  private showTime(): void {
    const { endDt = 0 } = this.turret ?? {};
    const left = Math.max(0, Math.ceil(endDt - TimeMgr.Ins.serverTime()));
    if (left === this.shownTime) return;
    this.shownTime = left;
    if (this.boost) this.boost.active = left > 0;
    if (this.hint) this.hint.active = left === 0 && this.getData()?.battleType !== BattleType.AdvRace;
    if (this.timeLabel) this.timeLabel.string = TimeMgr.Ins.formatHMS(left);
  }

  /** Who has something to use is called. */
  private moveHint(): void {
    const { hint } = this;
    const isCalling = RiskModule.Ins.hasBoostItem();
    if (!hint || isCalling === this.isCalling) return;
    this.isCalling = isCalling;
    stopTweens(hint);
    hint.setPosition(0, 0);
    hint.setScale(1);
    hint.angle = 0;
    (isCalling ? calling(hint) : swaying(hint)).repeatForever().start();
  }

  private offerBoosts(): void {
    if (!FunctionOpenMgr.Ins.checkOpen(FeatureId.RiskBoost).allow) return;
    UIMgr.Ins.open('RiskBoostPopup', ViewLayerType.Window, { battleType: this.getData()?.battleType });
  }
}

function calling(hint: Node): Tween {
  const moves = tween(hint)
    .to(0.15, { scale: 1.3 }, { easing: 'backOut' })
    .to(0.25, { scale: 1 }, { easing: 'backOut' });
  for (const [seconds, angle] of wobble) moves.to(seconds, { angle });
  return moves.delay(0.4);
}

const wobble = [[0.05, 20], [0.1, -5], [0.1, 20], [0.1, -5], [0.05, 0]] as const; // biome-ignore format: one line

const swaying = (hint: Node): Tween =>
  tween(hint).to(0.7, { angle: -5, y: 10 }, { easing: 'quadOut' }).to(0.7, { angle: 0, y: 0 }, { easing: 'quadIn' });
