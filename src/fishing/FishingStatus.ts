import { TimeMgr } from '../core/time/TimeMgr';
import { stopTweens, tween } from '../engine/tween';
import { NodePanel } from '../ui/view/NodePanel';
import { GameLabel } from '../ui/widgets/GameLabel';
import { ProgressBarEx } from '../ui/widgets/ProgressBarEx';
import { SpinePlayer } from '../ui/widgets/SpinePlayer';
import { canBreakThrough } from './canBreakThrough';
import { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { SoulMasterTable } from './fishingTables';

/** How far the player is as a soul master, and how much soul power is left. */
export class FishingStatus extends NodePanel {
  private readonly level = this.c('masterLevel', GameLabel);
  private readonly exp = this.c('masterExp', ProgressBarEx);
  private readonly expText = this.c('expText', GameLabel);
  private readonly breakSign = this.g('breakSign');
  private readonly levelEffect = this.c('levelEffect', SpinePlayer);
  private readonly expEffect = this.c('expEffect', SpinePlayer);
  private readonly power = this.c('power', GameLabel);
  private readonly recovery = this.g('recovery');
  private readonly countdown = this.c('recoveryTime', GameLabel);

  protected override onShow(): void {
    const { MasterLevelChanged, MasterExpChanged, SoulPowerChanged } = FishingModuleEventType;
    const fishing = FishingModule.Ins;
    this.listen(fishing, MasterLevelChanged, () => this.play(this.levelEffect));
    this.listen(fishing, MasterExpChanged, () => {
      this.play(this.expEffect);
      this.showMaster();
    });
    this.listen(fishing, SoulPowerChanged, this.showPower);
    this.everySecond(() => this.showPower());
    this.untilHidden(() => {
      for (const { node } of [this.levelEffect, this.expEffect]) node.active = false;
      stopTweens(this.breakSign);
    });
  }

  private play(effect: SpinePlayer): void {
    effect.node.active = true;
    effect.playOnce('idle1', () => {
      effect.node.active = false;
    });
  }

  override refresh(): void {
    this.showMaster();
    this.showPower();
  }

  private showMaster(): void {
    const { masterLevel = 1, masterExp = 0 } = FishingModule.Ins.info ?? {};
    const { exp: needed = 0 } = SoulMasterTable.get(masterLevel) ?? {};
    this.level.string = `魂师 ${masterLevel}级`;
    this.expText.string = needed ? `${masterExp}/${needed}` : '已满级';
    this.exp.init(needed ? masterExp : 1, needed || 1);
    const isDue = canBreakThrough();
    if (isDue === this.breakSign.active) return;
    this.breakSign.active = isDue;
    stopTweens(this.breakSign);
    this.breakSign.setScale(1);
    if (!isDue) return;
    const pulse = tween(this.breakSign).to(0.6, { scale: 1.3 }, { easing: 'circOut' });
    pulse.to(0.6, { scale: 1 }, { easing: 'circOut' }).repeatForever().start();
  }

  private showPower(): void {
    const { info, maxPower, powerInterval, isPowerFull } = FishingModule.Ins;
    const { power = 0, lastPowerTime = 0 } = info ?? {};
    this.power.string = `${power}/${maxPower}`;
    this.recovery.active = info !== undefined && !isPowerFull;
    const left = powerInterval - (TimeMgr.Ins.serverTime() - lastPowerTime);
    if (left > 0) this.countdown.string = TimeMgr.Ins.formatHMS(left);
  }
}
