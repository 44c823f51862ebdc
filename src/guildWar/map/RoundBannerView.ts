import { RegisterClass } from '../../core/base/RegisterClass';
import { TimerMgr } from '../../core/time/TimerMgr';
import { stopTweens, tween } from '../../engine/tween';
import { GuildViewBase } from '../../guild/GuildViewBase';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { GuildWarPhase, StartDelay } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { sampleWar } from '../sampleWar';

/** Calls to the battle of a round, over the field on which it begins, and goes by itself. */
@RegisterClass('RoundBannerView')
export class RoundBannerView extends GuildViewBase {
  override blockInput = false;
  override closeSound = false;
  private readonly content = this.g('content');
  private readonly round = this.c('round', GameLabel);
  private readonly call = this.c('call', SpinePlayer);
  private readonly light = this.c('light', SpinePlayer);

  protected override onShow(): void {
    const timer = TimerMgr.Ins.once(StartDelay, () => this.close(true));
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
    this.untilHidden(() => stopTweens(this.content));
  }

  override onOpen(): void {
    this.call.play('battle_banner', false, true);
    this.light.play('idle2', true, true);
    this.content.setScale(0.2);
    tween(this.content).to(0.5, { scale: 1 }, { easing: 'backOut' }).start();
  }

  override refresh(): void {
    const { currentRound } = GuildWarModule.Ins;
    this.round.string = currentRound ? `第${currentRound.round}轮` : '';
  }
}

sampleArgs(RoundBannerView, () => sampleWar({ phase: GuildWarPhase.Battle }));
