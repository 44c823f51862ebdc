import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { Widget } from '../../engine/components/Widget';
import type { PointLike } from '../../engine/math';
import { SkinModule } from '../../player/summoner/SkinModule';
import { SummonerModuleEventType } from '../../player/summoner/SummonerModuleEventType';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { MagicModuleEventType } from '../../treasure/magic/MagicModuleEventType';
import { ToyModule } from '../../treasure/ToyModule';
import { ToyModuleEventType } from '../../treasure/ToyModuleEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';
import { TabBar } from '../../ui/widgets/TabBar';
import type { TabRecord } from '../../ui/widgets/TabItem';
import { HeroModule } from '../HeroModule';
import { HeroModuleEventType } from '../HeroModuleEventType';
import { HeroSkinModule } from '../skin/HeroSkinModule';
import { HeroSkinModuleEventType } from '../skin/HeroSkinModuleEventType';
import { sampleSkins } from '../skin/sampleSkins';
import { HandbookCell } from './HandbookCell';
import { HandbookPointsPanel } from './HandbookPointsPanel';
import { type HandbookTab, handbookTabs } from './handbookTabs';
import { PointsFlight } from './PointsFlight';

/** Of the list, below the upper edge, and what the filters take. */
const LIST_TOP = 240;
const FILTERS = 90;

/** 图鉴: everything that can be collected. What the player has can be activated here, and brings points for rewards. */
@RegisterClass('HandbookView')
export class HandbookView extends View {
  override isFullScreen = true;
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly points = new HandbookPointsPanel();
  private readonly flight = new PointsFlight();
  private readonly tabs = this.c('tabs', TabBar);
  private readonly filters = this.c('filters', TabBar);
  /** The list has all the room that the filters leave. */
  private readonly field = this.c('field', Widget);
  private readonly list = this.c('list', ScrollListView<HandbookCell>);
  private tab = handbookTabs[0]!;
  private filter = TabBar.NONE;

  protected override onInit(): void {
    this.points.init(this.g('pointsPanel'));
    this.flight.init(this.g('flight'));
    this.tabs.onSelect = kind => {
      if (kind === this.tab.kind) return;
      this.choose(kind);
      this.showTab();
    };
    this.filters.onSelect = filter => {
      if (filter !== this.filter) this.showEntries(filter);
    };
    this.list.addClickHandler((_, index) => this.list.getCellComponent(index)?.preview());
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(HeroModule.Ins, HeroModuleEventType.HandbookChanged, this.showChanges);
    this.listen(HeroSkinModule.Ins, HeroSkinModuleEventType.BookActivated, this.showChanges);
    this.listen(SkinModule.Ins, SummonerModuleEventType.SkinCollectionClaimed, this.showChanges);
    this.listen(ToyModule.Ins, ToyModuleEventType.HandbookActivated, this.showChanges);
    this.listen(MagicModule.Ins, MagicModuleEventType.HandbookChanged, this.showChanges);
    this.listen(HeroModule.Ins, HeroModuleEventType.StarExpFly, (_, [from, gain]: [PointLike, string]) => {
      this.flight.fly(Number(gain), from, this.points.listBtn.node.toWorld());
    });
    for (const panel of [this.points, this.flight]) {
      panel.showRoot();
      this.untilHidden(() => panel.hide());
    }
  }

  protected override onClose(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.HeroCollection);
  }

  override onOpen(): void {
    this.choose(handbookTabs[0]!.kind);
  }

  private choose(kind: number): void {
    this.tab = handbookTabs.find(tab => tab.kind === kind)!;
    this.filter = TabBar.NONE;
  }

  override refresh(): void {
    this.points.refresh();
    this.showTab();
  }

  private showTab(): void {
    this.tabs.selectedIndex = this.tab.kind;
    this.tabs.setData(handbookTabs.map(recordOf));
    const { filters, canShowAll } = this.tab;
    this.filters.toggleable = this.filters.allowNone = canShowAll;
    this.filters.selectedIndex = this.filter;
    this.filters.setData(filters);
    this.field.top = LIST_TOP + (filters.length ? FILTERS : 0);
    this.field.align();
    this.showFilterDots();
    this.showEntries(this.filters.selectedIndex);
  }

  private showEntries(filter: number): void {
    this.filter = filter;
    const entries = this.tab.entries(filter);
    this.list.items = entries;
    this.points.showTally(this.tab.tally(filter, entries));
  }

  private showFilterDots(): void {
    for (const item of this.filters.items) item.redDot.active = this.tab.hasDot(item.data!.index!);
  }

  /** Everything stays in its place. The points that fly next are read from the cell. */
  private showChanges(): void {
    this.showFilterDots();
    for (const { node } of this.list.cells) node.getComponent(HandbookCell)?.applyBindings();
  }
}

function recordOf({ kind, text, notice, feature }: HandbookTab): TabRecord {
  const { allow, ext } = feature ? FunctionOpenMgr.Ins.checkOpen(feature, false) : { allow: true, ext: undefined };
  return { index: kind, text, notice, locked: !allow, lockTip: ext?.tip };
}

sampleArgs(HandbookView, () => void sampleSkins());
