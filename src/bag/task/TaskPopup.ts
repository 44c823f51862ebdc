import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { sampleTasks } from './sampleTasks';
import { TaskTab } from './TaskEnum';

const tabs = [
  { index: TaskTab.DailyTab, text: '每日任务', notice: RedDotKey.TaskDaily, view: 'DailyTaskPanel' },
  { index: TaskTab.WeeklyTab, text: '每周任务', notice: RedDotKey.TaskWeekly, view: 'WeeklyTaskPanel' },
  { index: TaskTab.AchieveTab, text: '成就', notice: RedDotKey.TaskOther, view: 'AchievementTabView' },
];

/** What the player is asked to do: today, this week, and ever. */
@RegisterClass('TaskPopup')
export class TaskPopup extends PopupView<{ tab?: TaskTab } | undefined> {
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly host = this.c('host', SubViewHost);
  private readonly titleLb = this.c('titleLb', GameLabel);
  private readonly backBtn = this.c('backBtn', ColorBtn);

  protected override onInit(): void {
    this.tabBar.onSelect = index => this.selectTab(index);
  }

  override onOpen({ tab = TaskTab.DailyTab } = this.args ?? {}): void {
    const hidesAchievements = SDKMgr.Ins.getSwitch<unknown>(Switch.AltService, false);
    this.tabBar.setData(hidesAchievements ? tabs.slice(0, 2) : tabs);
    this.tabBar.select(tab, false);
    this.selectTab(tab);
  }

  protected override onShow(): void {
    this.listen(this.backBtn, TouchEventType.Click, this.close);
  }

  selectTab(tab: TaskTab): void {
    const { text, view } = tabs.find(({ index }) => index === tab) ?? tabs[0]!;
    this.titleLb.string = text;
    if (!this.host.isOpen(view)) this.host.open(view);
  }
}

sampleArgs(TaskPopup, sampleTasks);
