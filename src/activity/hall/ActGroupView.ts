import { RegisterClass } from '../../core/base/RegisterClass';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { ActOpenKind } from '../../data/ActOpenKind';
import { EATYE } from '../../data/EATYE';
import { EntityType } from '../../data/EntityType';
import { activityDotKey } from '../../data/RedDotKey';
import { PayGoodsModule } from '../../player/recharge/PayGoodsModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { type CostEntry, CostList, type CostListData } from '../../ui/common/cost/CostList';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { TabBar } from '../../ui/widgets/TabBar';
import type { ActEntry } from '../ActEntryTable';
import { ActModule } from '../ActModule';
import { ActModuleEventType } from '../ActModuleEventType';
import { ActRegistry } from '../ActRegistry';
import { sampleLevels } from '../task/login/sampleRewards';
import type { ActArgs } from '../view/ActWindow';
import { sampleAct } from '../view/sampleAct';
import type { HallTab, HallTabItem } from './HallTabItem';
import { hallSubTabs } from './hallSubTabs';

interface HallArgs {
  /** Which hall: an `ActOpenKind`. */
  entrance?: number;
  /** The activity to show; by default one that has something to claim. */
  code?: number;
  /** For its window. */
  openArgs?: ActArgs;
}

/** The hall in which the activities of one kind stand side by side, each with its own window. */
@RegisterClass('ActGroupView')
export class ActGroupView extends View<HallArgs | undefined> {
  override isFullScreen = true;
  override bottomInset = $defIphoneBottom;
  private readonly body = this.c('body', SubViewHost);
  private readonly topBar = this.c('topBar', CostList);
  readonly tabs = this.c('tabs', ScrollListView<HallTabItem>);
  readonly subTabs = this.c('subTabs', TabBar);
  private readonly emptyTip = this.g('emptyTip');
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** Keeps touches away from the tabs. */
  private readonly blocker = this.g('blocker');
  /** The same while a game runs, and from the way out, too. */
  private readonly guard = this.g('guard');

  private groupId = 0;
  /** The activity whose tab is selected; 0 without one. */
  private selectedId = 0;
  /** The activity whose window is in the body; 0 without one. */
  private pageId = 0;
  private items: readonly HallTab[] = [];

  /** The selected activity, or the one behind its selected sub-tab. */
  private get shownId(): number {
    return hallSubTabs[this.selectedId]?.[this.subTabs.selectedIndex]?.id ?? this.selectedId;
  }

  protected override onInit(): void {
    this.subTabs.onSelect = () => this.showPage();
  }

  override refresh({ entrance, code, openArgs }: HallArgs = {}): void {
    if (code) this.select(code);
    if (entrance) this.groupId = entrance;
    if (this.groupId) this.listTabs(); // others may have opened
    if (entrance || code) this.showTab();
    this.showPage(openArgs);
  }

  protected override onShow(): void {
    const acts = ActModule.Ins;
    this.tabs.addClickHandler(this.onTab, this);
    this.untilHidden(() => this.tabs.removeClickHandler(this.onTab, this));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.guard, 'touch-end', () => toast.show('游戏中'));
    this.listen(acts, ActModuleEventType.HallRefresh, this.onActsChanged);
    this.listen(acts, ActModuleEventType.HallTopBarChanged, (_, [id]: [number]) => this.showTopBar(id));
    this.listen(acts, ActModuleEventType.ShowHallNode, (_, [isOn]: [boolean]) => {
      this.blocker.active = isOn;
    });
    this.listen(acts, ActModuleEventType.ShowGameGuard, (_, [isOn]: [boolean]) => {
      this.guard.active = isOn;
    });
  }

  protected override onHide(): void {
    this.groupId = this.selectedId = this.pageId = 0;
    this.items = [];
  }

  private onActsChanged(): void {
    const before = this.selectedId;
    if (!ActModule.Ins.isOpen(this.selectedId)) this.select(0);
    else if (!ActModule.Ins.isOpen(this.shownId)) this.select(this.selectedId);
    this.listTabs();
    if (this.selectedId !== before) this.showTab();
    this.showPage();
  }

  private onTab(_args: unknown, _index: number, { index: id }: HallTab): void {
    if (id === this.shownId) return;
    this.select(id);
    this.showTabs();
    this.showPage();
  }

  /** With its first sub-tab. A game of the last one no longer keeps touches away. */
  private select(id: number): void {
    this.selectedId = id;
    this.subTabs.selectedIndex = 0;
    this.blocker.active = this.guard.active = false;
  }

  // ---------------------------------------------------------------- the tabs

  private listTabs(): void {
    const entries = ActModule.Ins.getGroupEntries(this.groupId)
      .filter(({ id }) => id !== EATYE.Act94)
      .sort((a, b) => a.priority - b.priority || a.id - b.id);
    const withDot = entries.find(({ id }) => hasHandler(id) && RedDotMgr.Ins.hasDot(activityDotKey(id)));
    if (!this.selectedId && withDot) this.select(withDot.id);
    // nobody has a tab before the first one that can be shown
    if (!this.selectedId) {
      const first = entries.findIndex(({ id }) => hasHandler(id));
      entries.splice(0, first < 0 ? entries.length : first);
      this.select(entries[0]?.id ?? 0);
    }
    this.items = entries.map(tabOf);
    this.emptyTip.active = !this.selectedId;
    this.showTabs();
  }

  /** The player may have scrolled to another since. */
  private showTab(): void {
    this.tabs.scrollToIndex(this.items.findIndex(({ index }) => index === this.selectedId));
  }

  /** Each dot is free again before the tabs change places. */
  private showTabs(): void {
    for (const { index } of this.tabs.cells) this.tabs.getCellComponent(index)?.dropNotice();
    this.tabs.updateItems(this.items.map(tab => ({ ...tab, isSelected: tab.index === this.selectedId })));
  }

  private showSubTabs(): void {
    const tabs = hallSubTabs[this.selectedId];
    this.subTabs.node.active = tabs !== undefined;
    this.subTabs.setData((tabs ?? []).map(({ text, notice }) => ({ text, notice })));
  }

  // ---------------------------------------------------------------- the activity

  /** What has no window here leaves the last one. In the one that is there already the player stays where they are. */
  private showPage(openArgs?: ActArgs): void {
    this.showSubTabs();
    const id = this.shownId;
    if (!id) this.body.closeView(this.body.getCurrent()?.name ?? '');
    const view = ActRegistry.Ins.getView(id);
    if (view && (openArgs || id !== this.pageId)) this.body.open(view, { ...openArgs, actId: id });
    if (view || !id) this.pageId = id;
    this.showTopBar(id);
  }

  private showTopBar(id: number): void {
    const handler = ActRegistry.Ins.getActConfig(id);
    if (handler) this.topBar.setData(handler.topBarData?.() ?? usualBar());
  }
}

sampleArgs(ActGroupView, () => {
  sampleAct(EATYE.Act4, sampleLevels, {});
  return { entrance: ActOpenKind.COMMON, code: EATYE.Act4 };
});

const hasHandler = (id: number) => ActRegistry.Ins.getActConfig(id) !== undefined;

function usualBar(): CostListData {
  const { payItemShown, payItemCode } = PayGoodsModule.Ins;
  const data: CostEntry[] = [
    [EntityType.Currency, CurrencyType.Diamond, true],
    [EntityType.Currency, CurrencyType.Gold, true],
  ];
  if (payItemShown) data.push([EntityType.Item, payItemCode, true]);
  return { gap: 35, data };
}

const tabOf = ({ id }: ActEntry): HallTab => ({
  index: id,
  icon: ResPath.extPath('icon', ActRegistry.Ins.getEntryText(id, 'img_icon')),
  text: ActRegistry.Ins.getEntryText(id, 'des_title'),
  notice: activityDotKey(id),
  isSelected: false,
});
