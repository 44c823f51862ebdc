import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import type { Thing } from '../../bag/item/ItemTable';
import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { FeatureId } from '../../data/FeatureId';
import { WearerHead } from '../../hero/gear/WearerHead';
import { HeroSpine } from '../../hero/model/HeroSpine';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { HelpPopup } from '../../ui/common/help/HelpPopup';
import { StarBar } from '../../ui/common/item/StarBar';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TabBar } from '../../ui/widgets/TabBar';
import { starRow } from './bookRules';
import {
  CelestialBookLevelTable,
  CelestialBookRefineTable,
  type CelestialBookRow,
  CelestialBookTable,
} from './bookTables';
import type { CelestialBookListItem } from './CelestialBookListItem';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookModuleEventType } from './CelestialBookModuleEventType';
import { CelestialBookTab } from './CelestialBookTab';
import { SummonerBookSpine } from './SummonerBookSpine';
import { sampleBooks } from './sampleBooks';

interface CelestialBookArgs {
  initialTab?: CelestialBookTab;
  /** The book to begin with. */
  selectCode?: number;
  /** The player comes from their own figure: the one that it carries is marked, and no reader is shown. */
  fromSummoner?: boolean;
}

const tabs = [
  { index: CelestialBookTab.upLevel, text: '升级', panel: 'CelestialBookLevelPanel' },
  { index: CelestialBookTab.refine, text: '精炼', panel: 'CelestialBookRefinePanel' },
  { index: CelestialBookTab.upStar, text: '升星', panel: 'CelestialBookStarPanel' },
];

/** 天书: all celestial books there are, and under tabs everything that makes them better. */
@RegisterClass('CelestialBookView')
export class CelestialBookView extends View<CelestialBookArgs | undefined> {
  override isFullScreen = true;
  private readonly title = this.c('title', GameLabel);
  private readonly stars = this.c('StarBar', StarBar);
  private readonly costs = this.c('costs', CostList);
  private readonly figure = this.c('figure', HeroSpine);
  private readonly bookSpine = this.c('figureWithBook', SummonerBookSpine);
  private readonly reader = this.c('reader', WearerHead);
  private readonly books = this.c('books', ScrollListView<CelestialBookListItem>);
  private readonly prevBtn = this.c('prevBtn', ColorBtn);
  private readonly nextBtn = this.c('nextBtn', ColorBtn);
  private readonly helpBtn = this.c('helpBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly tabLabel = this.c('tabLabel', GameLabel);
  private readonly host = this.c('host', SubViewHost);
  private readonly tabbar = this.c('tabbar', TabBar);
  /** As they stood when the window opened. */
  private codes: readonly number[] = [];
  /** Of the selected book. */
  private code = 0;

  protected override onInit(): void {
    this.tabbar.onSelect = () => this.refresh();
  }

  override onOpen({ initialTab = CelestialBookTab.upLevel, selectCode = 0 }: CelestialBookArgs = {}): void {
    this.codes = sortedBooks();
    this.code = this.codes.includes(selectCode) ? selectCode : (this.codes[0] ?? 0);
    this.tabbar.selectedIndex = initialTab;
    this.tabbar.setData(tabs);
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.prevBtn, TouchEventType.Click, () => this.page(-1));
    this.listen(this.nextBtn, TouchEventType.Click, () => this.page(1));
    this.listen(this.helpBtn, TouchEventType.Click, () => {
      UIMgr.Ins.open(HelpPopup, ViewLayerType.Tooltip, { helpId: FeatureId.Vehicle });
    });
    this.listen(CelestialBookModule.Ins, CelestialBookModuleEventType.BooksChanged, this.showBook);
    this.listen(BagModule.Ins, BagModuleEventType.Update, this.showBook);
  }

  override refresh(): void {
    this.host.open(tabs[this.tab]!.panel, { code: this.code });
    this.books.scrollToIndex(Math.max(0, this.codes.indexOf(this.code) - 1));
    this.showBook();
  }

  private get tab(): CelestialBookTab {
    return this.tabbar.selectedIndex;
  }

  private readonly select = (code: number): void => {
    if (code === this.code) return;
    this.code = code;
    this.refresh();
  };

  private page(step: 1 | -1): void {
    const next = this.codes[this.codes.indexOf(this.code) + step];
    if (next) this.select(next);
  }

  /** All but the panel below the tabs, which looks after itself. */
  private showBook(): void {
    const { code, codes, tab } = this;
    const { fromSummoner = false } = this.args ?? {};
    const books = CelestialBookModule.Ins;
    const book = books.getBook(code);
    const shown = fromSummoner ? books.shownBook : 0;
    this.title.string = CelestialBookTable.get(code)?.name ?? '';
    this.stars.setData(book?.starLv ?? 0);
    this.figure.model = SummonerRankRules.summonerModelPath();
    this.bookSpine.code = code;
    this.reader.heroUuid = fromSummoner ? '' : (book?.heroUuid ?? '');
    this.prevBtn.node.active = code !== codes[0];
    this.nextBtn.node.active = code !== codes.at(-1);
    this.books.updateItems(
      codes.map(each => ({ code: each, selected: each === code, isShown: each === shown, onSelect: this.select })),
    );
    this.tabLabel.string = {
      [CelestialBookTab.upLevel]: `天书Lv.${books.bookLevel}`,
      [CelestialBookTab.refine]: `精炼Lv.${books.refineLevel}`,
      [CelestialBookTab.upStar]: '星级属性',
    }[tab];
    const prices = pricesOf(tab, code).flatMap(price => listOf(price).slice(0, 1));
    this.costs.setData({ data: prices.map(([kind, item]) => [kind, item]) });
    const dots = [
      book ? books.canLevelUp(code) : books.canActivate(code),
      books.canRefine(code),
      books.canStarUp(code),
    ];
    for (const [i, { redDot }] of this.tabbar.items.entries()) redDot.active = dots[i]!;
  }
}

/** What the player pays with there. */
function pricesOf(tab: CelestialBookTab, code: number): (readonly Thing[] | undefined)[] {
  if (tab === CelestialBookTab.refine) return [CelestialBookRefineTable.get(1)?.cost];
  if (tab === CelestialBookTab.upStar) return [starRow(code, 1)?.cost];
  return [CelestialBookLevelTable.get(1)?.cost, CelestialBookTable.get(code)?.activateCost];
}

/** What the player has or could have comes first, and there the best; of the others those that are easiest to get. */
function sortedBooks(): number[] {
  const books = CelestialBookModule.Ins;
  const rows = CelestialBookTable.store.getValues().toArray();
  const isLocked = ({ code }: CelestialBookRow) => !books.getBook(code) && !books.canActivate(code);
  const locked = rows.filter(isLocked).sort((a, b) => a.quality - b.quality);
  const others = rows.filter(row => !isLocked(row)).sort((a, b) => b.quality - a.quality);
  return [...others, ...locked].map(({ code }) => code);
}

sampleArgs(CelestialBookView, () => void sampleBooks());
