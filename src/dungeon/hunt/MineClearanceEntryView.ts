import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { TimeMgr } from '../../core/time/TimeMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { FeatureId } from '../../data/FeatureId';
import { stopTweens, tween } from '../../engine/tween';
import { SkinModule } from '../../player/summoner/SkinModule';
import { SummonerModuleEventType } from '../../player/summoner/SummonerModuleEventType';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { MineClearanceModule } from './MineClearanceModule';
import { MineClearanceModuleEventType } from './MineClearanceModuleEventType';
import { sampleHunt } from './sampleHunt';

const tips = ['数字说明周围还藏着多少颗地雷！', '灵将全部阵亡后，宝箱仍可以领取。', '击败首领，才能找到下一层的阶梯！'];

/** Before a tomb: how long it stays open, and the way in. */
@RegisterClass('MineClearanceEntryView')
export class MineClearanceEntryView extends View {
  override isFullScreen = true;
  override coverNotch = true;
  private readonly figure = this.c('figure', SpineModelComponent);
  private readonly bubble = this.g('bubble');
  private readonly tip = this.c('tip', GameLabel);
  private readonly timeLeft = this.c('timeLeft', GameLabel);
  private readonly entries = this.c('entries', GameLabel);
  private readonly enterBtn = this.c('enterBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(SkinModule.Ins, SummonerModuleEventType.SkinChanged, this.showFigure);
    this.listen(MineClearanceModule.Ins, MineClearanceModuleEventType.FloorEntered, this.onNews);
    this.listen(this.closeBtn, TouchEventType.Click, this.leave);
    this.listen(this.enterBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('MineHeroChooseView', ViewLayerType.Window, {});
    });
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.MineClearance });
    });
    const timer = TimerMgr.Ins.loop(1, () => this.showTime());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
    this.untilHidden(() => stopTweens(this.bubble));
    $hideMian();
    this.untilHidden($showMian);
    this.bubble.opacity = 0;
    this.say(0);
  }

  override refresh(): void {
    this.entries.string = `进入次数:${MineClearanceModule.Ins.info?.enterCount ?? 0}`;
    this.showFigure();
    this.showTime();
  }

  /** As soon as heroes hunt, the player is with them, whatever they have opened or closed meanwhile. */
  private onNews(): void {
    if (!MineClearanceModule.Ins.info?.floorNo) {
      this.refresh();
      return;
    }
    UIMgr.Ins.closeWindows();
    UIMgr.Ins.open('MineClearanceView', ViewLayerType.Screen);
  }

  private showFigure(): void {
    this.figure.source = SummonerRankRules.summonerModelPath();
  }

  private showTime(): void {
    const { periodLeft } = MineClearanceModule.Ins;
    if (periodLeft) this.timeLeft.string = TimeMgr.Ins.formatHMS(periodLeft);
    else this.leave();
  }

  /** One after the other. */
  private say(tip: number): void {
    this.tip.string = tips[tip]!;
    tween(this.bubble)
      .to(0.3, { opacity: 255 })
      .delay(4)
      .to(0.3, { opacity: 0 })
      .delay(4)
      .call(() => this.say((tip + 1) % tips.length))
      .start();
  }

  private leave(): void {
    MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true);
  }
}

sampleArgs(MineClearanceEntryView, () => void sampleHunt());
