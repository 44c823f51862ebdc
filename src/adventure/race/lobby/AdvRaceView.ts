import { RankModule } from '../../../arena/rank/RankModule';
import { RankTopItem } from '../../../arena/rank/RankTopItem';
import { BattleModule } from '../../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../../battle/view/BattleModuleEventType';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { BattleType } from '../../../data/BattleType';
import { FeatureId } from '../../../data/FeatureId';
import { RankSubType, RankType } from '../../../data/RankType';
import { Color } from '../../../engine/Color';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { HelpPopup } from '../../../ui/common/help/HelpPopup';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { AdvModule } from '../AdvModule';
import { AdvModuleEventType } from '../AdvModuleEventType';
import { AdvPhase, hasAdvOpened } from '../advSchedule';
import { sampleContest } from '../sampleContest';
import { standingOf } from './standing';

/** Seconds. */
const BETWEEN_TAPS = 5;
const BETWEEN_DOTS = 0.3;

const podium = [1, 2, 3];

/** The lobby of the weekly contest: when it takes place, who is ahead, and the way to take part. */
@RegisterClass('AdvRaceView')
export class AdvRaceView extends View {
  override isFullScreen = true;
  private readonly leaders = podium.map(rank => this.c(`leader${rank}`, RankTopItem));
  private readonly phaseText = this.c('midLb2', GameLabel);
  private readonly dots = this.c('dots', GameLabel);
  private readonly countdownTitle = this.c('countdownTitle', GameLabel);
  private readonly countdown = this.c('countdown', GameLabel);
  private readonly enrolBtn = this.c('enrolBtn', ColorBtn);
  private readonly share = this.c('share', GameLabel);
  private readonly rankBtn = this.c('rankBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Server seconds of the last tap on the button to enrol. */
  private tappedAt = 0;

  override onOpen(): void {
    $hideMian();
  }

  protected override onShow(): void {
    this.listen(this.enrolBtn, TouchEventType.Click, this.enrol);
    this.listen(this.rankBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open('TabPopup', ViewLayerType.Window, { boardKey: 'AdvRaceBoard' });
    });
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.AdvRace });
    });
    this.listen(this.closeBtn, TouchEventType.Click, () => MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true));
    this.listen(AdvModule.Ins, AdvModuleEventType.EnrolResult, this.showPhase);
    this.listen(BattleModule.Ins, BattleModuleEventType.BattleAdded, this.onBattle);
    let tick = 0;
    const timer = TimerMgr.Ins.loop(BETWEEN_DOTS, () => {
      this.dots.string = '.'.repeat(++tick % podium.length);
      this.showPhase();
    });
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }

  protected override onHide(): void {
    $showMian();
  }

  override refresh(): void {
    this.showPhase();
    for (const leader of this.leaders) leader.data = {};
    RankModule.Ins.requestRank(RankType.AdvRaceRank, RankSubType.Zero, 60, ({ ranks = [] }) => {
      if (!this.isFocus) return;
      podium.forEach((rank, i) => {
        const entry = ranks.find(each => each.rank === rank);
        this.leaders[i]!.data = { entry, keyPrefix: '第', keySuffix: '关' };
      });
    });
  }

  private showPhase(): void {
    const { text, color, countdownTitle, countdown } = standingOf();
    this.phaseText.string = text;
    this.phaseText.node.color = this.dots.node.color = Color.fromHex(color);
    this.countdownTitle.string = countdownTitle;
    const format = (seconds: number) =>
      seconds > DAY ? TimeMgr.Ins.formatDuration(seconds) : TimeMgr.Ins.formatHMS(seconds);
    this.countdown.string = countdown === undefined ? '' : format(countdown);
    this.share.string = shareText();
    this.enrolBtn.node.active = AdvModule.Ins.canEnrol;
  }

  private enrol(): void {
    const now = TimeMgr.Ins.serverTime();
    if (now - this.tappedAt <= BETWEEN_TAPS) {
      toast.show('操作频繁');
      return;
    }
    this.tappedAt = now;
    AdvModule.Ins.enrol();
  }

  /** The player's own battles have begun, or go on. */
  private onBattle(_battles: BattleModule, [uuid]: [string]): void {
    const { battleType } = BattleModule.Ins.getBattle(uuid) ?? {};
    if (battleType === BattleType.AdvRace) UIMgr.Ins.open('WaveChallengeView', ViewLayerType.Screen);
  }
}

/** In the place of the button to enrol. */
function shareText(): string {
  const { isEnrolled, isBarred, getPhase } = AdvModule.Ins;
  if (!hasAdvOpened()) return '';
  const phase = getPhase();
  if (phase === AdvPhase.Closed) return '已结束';
  if (phase === AdvPhase.Preparing) return '';
  if (phase === AdvPhase.Challenging && isBarred) return '无法参赛';
  if (isEnrolled) return '已报名';
  return phase === AdvPhase.Challenging ? '未报名无法参赛' : '';
}

sampleArgs(AdvRaceView, () => void sampleContest());
