import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { tween } from '../../engine/tween';
import { RewardParser } from '../../net/entity/RewardParser';
import type { SReward } from '../../net/records/SReward';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GreyEffect } from '../../ui/widgets/GreyEffect';
import { ProgressBarEx } from '../../ui/widgets/ProgressBarEx';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { TweenHolder } from '../../ui/widgets/TweenHolder';
import { AchievementLevelTable } from '../AchievementLevelTable';
import type { AchieveItem } from './AchieveItem';
import { sampleTasks } from './sampleTasks';
import { showTasks } from './showTasks';
import { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { TaskModuleEventType } from './TaskModuleEventType';

/** The achievements, whose points lead from level to level, with a box for each. */
@RegisterClass('AchievementTabView')
export class AchievementTabView extends View {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly list = this.c('sl_root', ScrollListView<AchieveItem>);
  private readonly box = this.c('box', ScaleButton);
  private readonly boxTween = this.c('chest', TweenHolder);
  private readonly boxGrey = this.c('chest', GreyEffect);
  private readonly boxDot = this.g('boxDot');
  private readonly levelLb = this.c('levelLb', GameLabel);
  private readonly bar = this.c('bar', ProgressBarEx);
  /** How far it is from this level to the next one, which the points don't tell. */
  private readonly barValue = this.g('barValue');
  private readonly pointsLb = this.c('pointsLb', GameLabel);
  private readonly tipLb = this.c('tipLb', GameLabel);
  /** They wait until the player has seen the one before. */
  private rewards: SReward[] = [];

  override onOpen(): void {
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    const { AchieveTasksUpdated, AchieveLevelUpdated, LevelRewardClaimed } = TaskModuleEventType;
    this.listen(TaskModule.Ins, AchieveTasksUpdated, () => showTasks(this.list, TaskKind.Achievement));
    this.listen(TaskModule.Ins, AchieveLevelUpdated, () => this.showLevel());
    this.listen(TaskModule.Ins, LevelRewardClaimed, (_, [reward]: [SReward?]) => {
      if (reward) this.rewards.push(reward);
      if (!UIMgr.Ins.isOpen('RewardPopup')) this.showReward();
    });
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, () => this.showReward());
    this.listen(this.box, TouchEventType.Click, this.onBox);
  }

  protected override onHide(): void {
    RewardParser.Ins.apply(this.rewards.splice(0));
  }

  override refresh(): void {
    showTasks(this.list, TaskKind.Achievement);
    this.showLevel();
  }

  private showReward(): void {
    RewardParser.Ins.apply(this.rewards.shift());
  }

  private showLevel(): void {
    const { level, claimedLevels, exp } = TaskModule.Ins.achieveLevel;
    const isClaimable = TaskModule.Ins.hasLevelReward();
    const shown = claimedLevels.at(-1)!;
    const points = pointsBelow(level) + exp;
    const goal = pointsBelow(Math.min(shown + 1, topLevel()));
    const isTop = level >= topLevel();

    this.levelLb.string = `${shown}级`;
    this.pointsLb.string = `成就积分：${points}/${goal}`;
    const need = AchievementLevelTable.get(level)?.exp ?? 0;
    const left = isTop ? 0 : Math.max(0, goal - points);
    this.bar.maxValue = need;
    this.bar.curValue = need - left;
    this.barValue.active = left > 0;
    if (isClaimable) this.tipLb.string = '成就宝箱可以领取了';
    else this.tipLb.string = isTop ? '已达到最高成就等级' : `距离下一级宝箱还差${left}积分`;

    // even at the top a box may still wait
    this.box.node.active = isClaimable || !isTop;
    this.boxDot.active = isClaimable;
    this.boxGrey.enabled = !isClaimable;
    this.boxTween.tween = isClaimable ? breathing(this.boxTween) : undefined;
  }

  /** Takes what is due, or shows what the next level brings. */
  private onBox(): void {
    const due = TaskModule.Ins.firstUnclaimedLevel();
    if (due) {
      TaskModule.Ins.claimLevel(due);
      return;
    }
    const rewards = AchievementLevelTable.get(TaskModule.Ins.achieveLevel.level + 1)?.rewards;
    if (rewards) UIMgr.Ins.open('RewardListPopup', ViewLayerType.Window, { rewards });
  }
}

const levels = () => AchievementLevelTable.store.getValues().toArray();
const topLevel = () => levels().at(-1)?.level ?? 1;
/** To get to that level from the first one. */
const pointsBelow = (level: number) => levels().reduce((sum, row) => sum + (row.level < level ? row.exp : 0), 0);

const breathing = ({ node }: TweenHolder) =>
  tween(node).to(1, { scaleX: 1.08, scaleY: 1 }).to(1, { scaleX: 1, scaleY: 1.08 }).repeatForever().start();

sampleArgs(AchievementTabView, sampleTasks);
