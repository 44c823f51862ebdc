import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { TabBar } from '../../ui/widgets/TabBar';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { SummonerViewTab } from './SummonerViewTab';
import { sampleSummoner } from './sampleSummoner';

const withDot = (notice: RedDotKey) => ({ notice, noticeParams: { showNum: false } });

const tabs = [
  { index: SummonerViewTab.UpLevel, text: '培养', panel: 'SummonerTrainPanel' },
  { index: SummonerViewTab.Fashion, text: '时装', panel: 'SummonerSkinPanel', ...withDot(RedDotKey.SummonerSkinBuy) },
  { index: SummonerViewTab.Title, text: '称号', panel: 'TitlePanel', ...withDot(RedDotKey.TitleUnlock) },
];

/** The player's own figure, and under tabs everything that can be done for it. */
@RegisterClass('SummonerView')
export class SummonerView extends View<{ tab?: SummonerViewTab } | undefined> {
  override isFullScreen = true;
  private readonly host = this.c('host', SubViewHost);
  private readonly tabbar = this.c('tabbar', TabBar);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.tabbar.onSelect = index => this.openTab(index);
  }

  override onOpen(args: { tab?: SummonerViewTab } | undefined): void {
    const isOpen = (tab: SummonerViewTab) =>
      tab !== SummonerViewTab.Title || FunctionOpenMgr.Ins.checkOpen(FeatureId.Title, false).allow;
    const open = tabs.filter(({ index }) => isOpen(index));
    this.tabbar.selectedIndex = open.find(({ index }) => index === args?.tab)?.index ?? SummonerViewTab.UpLevel;
    this.tabbar.setData(open);
  }

  override refresh(): void {
    this.openTab(this.tabbar.selectedIndex);
    this.showDot();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.showDot);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.InfoChanged, this.showDot);
  }

  private openTab(index: SummonerViewTab): void {
    const panel = tabs[index]!.panel;
    if (!this.host.isOpen(panel)) this.host.open(panel);
  }

  private showDot(): void {
    this.tabbar.items[0]!.redDot.active = SummonerModule.Ins.canTrain();
  }
}

sampleArgs(SummonerView, () => sampleSummoner());
