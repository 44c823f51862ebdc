import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { DurationFormat } from '../../../core/time/DurationFormat';
import { FeatureId } from '../../../data/FeatureId';
import { RankType } from '../../../data/RankType';
import { Toggle } from '../../../engine/components/Toggle';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { rankBands } from '../../../ui/common/rank/rankBands';
import { PopupView } from '../../../ui/view/PopupView';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { AdvModule, REMIND_KEY } from '../AdvModule';
import { AdvPhase, AdvScheduleKind } from '../advSchedule';

/** Tells at the login that players can enrol for the weekly contest, and what its winner gets. */
@RegisterClass('AdvEnrolReminderPopup')
export class AdvEnrolReminderPopup extends PopupView {
  private readonly state = this.c('state', GameLabel);
  private readonly dates = this.c('dates', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly muted = this.c('muted', Toggle);
  private readonly goBtn = this.c('goBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.goBtn, TouchEventType.Click, () => {
      this.close();
      JumpMgr.Ins.jumpTo(FeatureId.AdvRace);
    });
    this.listen(this.muted.node, 'toggle', () => {
      UserCacheMgr.Ins.setDaily(REMIND_KEY, { muted: this.muted.isChecked });
    });
  }

  override refresh(): void {
    const { ChallengeStart, ChallengeEnd } = AdvScheduleKind;
    this.state.string = AdvModule.Ins.getPhase() === AdvPhase.Challenging ? '进行中' : '报名中';
    this.dates.string = [ChallengeStart, ChallengeEnd].map(dateOf).join('~');
    this.muted.isChecked = UserCacheMgr.Ins.getDaily<{ muted: boolean }>(REMIND_KEY)?.muted === true;
    const [best] = rankBands(RankType.AdvRaceRank);
    this.rewards.things = [...(best?.rewards ?? [])].map(thing => ({ ...thing, num: 0 }));
  }
}

const dateOf = (kind: AdvScheduleKind) =>
  DurationFormat.formatTime((AdvModule.Ins.getScheduleTime(kind) ?? 0) * 1000, 'M月d日');
