import { EATYE } from '../../../data/EATYE';
import { activityDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { hallSubTabs } from '../../hall/hallSubTabs';
import { canExchange } from './exchangeRows';

const subTabs = Object.entries(hallSubTabs).flatMap(([main, tabs = []]) =>
  tabs.map(({ id, notice }) => ({ id, notice, main: Number(main) })),
);

/** Two of them share a tab of the hall: each lights its own sub-tab, and both the tab. */
@ActDecorator(EATYE.Act122)
export class PairExchangeAct extends ActHandler {
  override viewName = 'ActFreeGiftExchangeSkin1';
  override readonly dotFollows = 'items';
  override hooks = { afterUpdate: () => RedDotMgr.Ins.refreshDot(this.tab?.notice) };

  private get tab() {
    return subTabs.find(({ id }) => id === this.code);
  }

  /** Pairs of several festivals have the same keys. */
  override onBindRedDot(): void {
    const { main, notice } = this.tab ?? {};
    if (!main || !notice) return;
    const sharers = subTabs.filter(tab => tab.notice === notice);
    const canUse = ({ id }: { id: number }) => ActModule.Ins.isOpen(id) && canExchange(id);
    RedDotMgr.Ins.registerDotCheck(notice, () => sharers.some(canUse));
    RedDotMgr.Ins.addDotChildren(activityDotKey(main), notice);
  }
}
