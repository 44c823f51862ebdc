import { BagModule } from '../../../bag/BagModule';
import { BagModuleEventType } from '../../../bag/BagModuleEventType';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { CostList } from '../../../ui/common/cost/CostList';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { TabBar } from '../../../ui/widgets/TabBar';
import type { ActRewardStateItem } from '../../view/ActRewardStateItem';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { sampleAct } from '../../view/sampleAct';
import type { Exchange, ExchangeData } from './exchange';
import { exchangeRows } from './exchangeRows';
import { sampleTabs } from './sampleOffers';
import { canExchangeInTab, exchangeTabs } from './TabExchangeAct';

const icons = ['hero', 'gem'].map(name => ResPath.extPath('tab', name));
const DOT = { x: 58, y: 25 };

/** Two shops behind two tabs. */
@RegisterClass('ActTabExchangeView')
export class ActTabExchangeView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly owned = this.c('owned', CostList);
  readonly tabBar = this.c('tabBar', TabBar);
  readonly list = this.c('list', ScrollListView<ActRewardStateItem>);

  protected override onInit(): void {
    this.tabBar.onSelect = () => {
      this.showTab();
      this.list.scrollToIndex(0);
    };
  }

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.tabBar.selectedIndex = 0;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.startCountdown(this.timeLeft);
    this.tabBar.setData(exchangeTabs(this.code).map(({ caption: text }, i) => ({ text, icon: icons[i] })));
    this.showTab();
    this.showDots();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.showDots());
  }

  private showTab(): void {
    const index = this.tabBar.selectedIndex;
    const { offers = [] } = exchangeTabs(this.code)[index] ?? {};
    const [[, , [cost] = []] = []] = offers;
    this.setTitleImage(this.title, index);
    this.owned.showOwned(cost);
    this.list.updateItems(exchangeRows(this.code, exchange => this.actNotifyFirst<Exchange>(exchange), offers));
  }

  private showDots(): void {
    for (const [i, { offers }] of exchangeTabs(this.code).entries()) {
      const tab = this.tabBar.items[i]!.node;
      if (canExchangeInTab(this.code, offers)) RedDotMgr.Ins.showSimpleDot(tab, DOT, 0.8);
      else RedDotMgr.Ins.hideSimpleDot(tab);
    }
  }
}

sampleArgs(ActTabExchangeView, () =>
  sampleAct(EATYE.Act38, sampleTabs, { received: [{ code: 2, times: 1 }] } satisfies ExchangeData),
);
