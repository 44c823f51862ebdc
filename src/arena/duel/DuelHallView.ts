import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { scheduleOf } from '../../core/open/FeatureScheduleTable';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TabBar } from '../../ui/widgets/TabBar';
import { countdownOn, lightUpTab } from '../../ui/widgets/timedTabs';
import { CrossDuelModule } from './CrossDuelModule';
import { DuelHallTab } from './DuelHallTab';
import { DuelModule } from './DuelModule';
import { sampleArena } from './sampleArena';
import { type Countdown, seasonCountdown, seasonLeft } from './season';

const noticeParams = { showNum: false };
const tabs = [
  { text: '斗法大会', notice: RedDotKey.DuelTickets, noticeParams },
  { text: '跨服斗法', notice: RedDotKey.CrossDuel, noticeParams },
];
const pages = {
  [DuelHallTab.Duel]: { view: 'DuelContestView', scene: ResPath.uiPath('bg/bg_arena') },
  [DuelHallTab.CrossDuel]: { view: 'CrossDuelView', scene: ResPath.uiPath('bg/bg_war_arena') },
};

/** Both arenas, with what is left of their seasons. */
@RegisterClass('DuelHallView')
export class DuelHallView extends View<{ tab?: DuelHallTab } | undefined> {
  private readonly scene = this.c('scene', GameSprite);
  private readonly tabArea = this.g('tabArea');
  private readonly tabBar = this.c('tabBar', TabBar);
  private readonly host = this.c('host', SubViewHost);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private tab?: DuelHallTab;

  protected override onInit(): void {
    this.tabArea.active = SDKMgr.Ins.getSwitch<number>(Switch.PlainHalls, 0) !== 1;
    this.tabBar.setData(tabs);
    this.tabBar.onSelect = tab => this.selectTab(tab);
  }

  override onOpen(args: this['args']): void {
    const isCross = args?.tab === DuelHallTab.CrossDuel && !CrossDuelModule.Ins.refusal;
    this.tabBar.select(isCross ? DuelHallTab.CrossDuel : DuelHallTab.Duel);
  }

  /** A player who may not enter stays where they are. */
  private selectTab(tab: DuelHallTab): void {
    if (tab === this.tab) return;
    const refusal = tab === DuelHallTab.CrossDuel ? CrossDuelModule.Ins.refusal : '';
    if (refusal) {
      toast.show(refusal);
      this.tabBar.select(this.tab ?? DuelHallTab.Duel, false);
      return;
    }
    this.tab = tab;
    const { view, scene } = pages[tab];
    this.scene.source = scene;
    this.host.open(view);
    lightUpTab(this.tabBar, tab);
  }

  protected override onShow(): void {
    $hideMian();
    this.untilHidden($showMian);
    this.listen(this.closeBtn, TouchEventType.Click, this.leave);
    this.everySecond(() => this.countDown());
  }

  protected override onClose(): void {
    this.tab = undefined;
  }

  override refresh(): void {
    this.countDown();
  }

  private countDown(): void {
    const now = TimeMgr.Ins.serverTime(false);
    const [window] = scheduleOf(FeatureId.Duel);
    if (window) this.showCountdown(DuelHallTab.Duel, { title: '赛季倒计时:', seconds: seasonLeft(now, window) });
    const windows = scheduleOf(FeatureId.CrossDuel);
    if (windows.length) this.showCountdown(DuelHallTab.CrossDuel, seasonCountdown(now, windows));
  }

  private showCountdown(tab: DuelHallTab, { title, seconds }: Countdown): void {
    countdownOn(this.tabBar.items[tab]!).string = title + TimeMgr.Ins.formatCountdown(seconds);
  }

  /** Back to the list of challenges. */
  private leave(): void {
    MainStateMgr.Ins.setState(FeatureId.ChallengeTab, true);
    this.close();
  }
}

sampleArgs(DuelHallView, () => {
  sampleArena(DuelModule.Ins);
  sampleArena(CrossDuelModule.Ins);
  return {};
});
