import { EntityType } from '../../data/EntityType';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { SlotKindType } from '../../data/SlotKindType';
import { SkinModule } from '../../player/summoner/SkinModule';
import { MagicModule } from '../../treasure/magic/MagicModule';
import { ToyModule } from '../../treasure/ToyModule';
import { classRecords } from '../../ui/common/tab/ClassTabs';
import { TabBar } from '../../ui/widgets/TabBar';
import type { TabRecord } from '../../ui/widgets/TabItem';
import { HeroModule } from '../HeroModule';
import { HeroSkinModule } from '../skin/HeroSkinModule';
import { type HandbookEntry, HandbookState, handbookEntries } from './HandbookLine';
import { heroLine } from './heroLine';
import { magicLine } from './magicLine';
import { fashionLine, heroSkinLine } from './skinLines';
import { toyLine } from './toyLine';

/** What the player has of a line, and what there is. */
interface Tally {
  name: string;
  count: number;
  total: number;
}

const tallyOf = (name: string, entries: readonly HandbookEntry[]): Tally => ({
  name,
  count: entries.filter(({ state }) => state !== HandbookState.locked).length,
  total: entries.length,
});

/** A tab of the handbook, with a row of filters above its list. */
export interface HandbookTab {
  readonly kind: SlotKindType;
  readonly text: string;
  readonly notice: RedDotKey;
  /** Until it is open, a tap only tells when that will be. */
  readonly feature?: FeatureId;
  readonly filters: readonly TabRecord[];
  /** Without a filter it shows everything; else one of them is always chosen. */
  readonly canShowAll: boolean;
  /** Behind the filter the player finds something to activate. */
  hasDot(filter: number): boolean;
  entries(filter: number): HandbookEntry[];
  tally(filter: number, entries: readonly HandbookEntry[]): Tally;
}

const HeroHandbookTab: HandbookTab = {
  kind: SlotKindType.Hero,
  text: '灵将',
  notice: RedDotKey.HeroHandbook,
  filters: classRecords,
  canShowAll: true,
  hasDot: heroClass => HeroModule.Ins.unactivatedClasses.includes(heroClass),
  entries(filter) {
    const isShown = ({ heroClass }: { heroClass: number }) => filter === TabBar.NONE || filter === heroClass;
    return handbookEntries(heroLine, HeroModule.Ins.getBookList().filter(isShown));
  },
  /** Of all classes. */
  tally: () => ({ name: '灵将', count: HeroModule.Ins.heroCount(), total: HeroModule.Ins.getBookList().length }),
};

const ToyHandbookTab: HandbookTab = {
  kind: SlotKindType.Toy,
  text: '宝物',
  notice: RedDotKey.ToyCollection,
  filters: [],
  canShowAll: true,
  hasDot: () => false,
  entries: () => handbookEntries(toyLine, ToyModule.Ins.handbook.getBookList()),
  tally: (_filter, entries) => tallyOf('宝物', entries),
};

/** Skins of the heroes, and of the player's own figure. */
const skinNames: Readonly<Record<number, string>> = {
  [EntityType.HeroSkin]: '灵将皮肤',
  [EntityType.SummonerSkin]: '主角时装',
};

const SkinHandbookTab: HandbookTab = {
  kind: SlotKindType.Skin,
  text: '皮肤',
  notice: RedDotKey.SkinCollection,
  filters: [
    { index: EntityType.HeroSkin, text: skinNames[EntityType.HeroSkin], icon: 'icon/hero' },
    { index: EntityType.SummonerSkin, text: skinNames[EntityType.SummonerSkin], icon: 'icon/robe' },
  ],
  canShowAll: false,
  hasDot: kind => (kind === EntityType.HeroSkin ? HeroSkinModule.Ins.hasUnactivated() : SkinModule.Ins.hasUnclaimed()),
  entries: kind =>
    kind === EntityType.HeroSkin
      ? handbookEntries(heroSkinLine, HeroSkinModule.Ins.getBookList())
      : handbookEntries(fashionLine, SkinModule.Ins.getShownSkins()),
  tally: (kind, entries) => tallyOf(skinNames[kind] ?? '', entries),
};

const MagicHandbookTab: HandbookTab = {
  kind: SlotKindType.Magic,
  text: '神兵',
  notice: RedDotKey.MagicCollection,
  feature: FeatureId.Magical,
  filters: [],
  canShowAll: true,
  hasDot: () => false,
  entries: () => handbookEntries(magicLine, MagicModule.Ins.handbook.getBookList()),
  tally: (_filter, entries) => tallyOf('神兵', entries),
};

/** Side by side. */
export const handbookTabs: readonly HandbookTab[] = [
  HeroHandbookTab,
  ToyHandbookTab,
  SkinHandbookTab,
  MagicHandbookTab,
];
