/*
 * Lets the player pick a set of heroes from a filtered, sorted list, with the picked ones shown
 * apart. The whole state lies in the HeroSelection passed in as data, and the panel changes its
 * arrays in place. Taps on heroes and filters go through `flip()`, after which the lists concerned
 * are built again from that state. The owner narrows the offer with `heroFilter` and hears of
 * changes and of the final choice through the two callbacks.
 */
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { ElementSchool, HeroRace } from '../../data/HeroRace';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Hero } from '../../net/records/Hero';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../ui/common/item/EffectIconItem';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import type { HeroChoice, HeroChoiceItem } from './HeroChoiceItem';

/** Belongs to whoever shows the panel, which changes it. */
export interface HeroSelection {
  /**
   * Edited in place and never replaced here, so the owner may keep its own reference to the array.
   */
  chosenUuids: string[];
  /** What is listed; an empty list lets all pass. */
  filter: readonly [races: HeroRace[], stars: number[]];
  /** The filters are open. */
  expanded: boolean;
}

const { Fire, Water, Soil, Wind, None } = HeroRace;
/** Each filter is a race or a star that heroes begin with. */
const filters = [
  ...[Fire, Water, Soil, Wind, None, None].map(value => ({ list: 0, value, icon: ElementSchool[value]!.icon })),
  ...[1, 2, 3, 4, 5, 6].map(value => ({ list: 1, value, icon: `shuzhi/star/star_${value}`, text: `${value}星` })),
] as const;
/** The automatic choice leaves better heroes alone. */
const BEST_STAR = 3;

/** Here the player chooses many heroes at once. */
@RegisterClass('HeroMultiSelectPanel')
export class HeroMultiSelectPanel extends BaseItem<HeroSelection> {
  /**
   * Caps both the choice by hand and the automatic one.
   */
  @field maxChoose = 30;
  @field chosenList!: ScrollListView<ItemIcon>;
  @field bagList!: ScrollListView<HeroChoiceItem>;
  @field filterBox!: Node;
  @field filterList!: LayoutListView<EffectIconItem>;
  @field counter!: Label;
  @field filterBtn!: ColorBtn;
  @field autoBtn!: ColorBtn;
  @field okBtn!: ColorBtn;
  /** Whom the list offers at all. */
  heroFilter: (hero: Hero) => boolean = () => true;
  /**
   * Called when a tap in the bag list adds or removes a hero, but not by `drop()` or
   * `chooseAll()`.
   */
  onChooseChanged?: (hero: Hero) => void;
  /**
   * Gets the live array of the selection, so a receiver that keeps it should copy it.
   */
  onConfirm?: (uuids: readonly string[]) => void;

  override onLoad(): void {
    super.onLoad();
    // Registered once at loading, while the button listeners are set up at each enabling.
    this.chosenList.addClickHandler((_, _index, hero) => this.drop(hero!.uuid!));
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.filterBtn, TouchEventType.Click, this.toggleFilters);
    this.listen(this.autoBtn, TouchEventType.Click, this.chooseAll);
    this.listen(this.okBtn, TouchEventType.Click, () => this.onConfirm?.(this.data.chosenUuids));
    this.listen(this.filterList.node, ListViewEnum.ItemSelected, this.toggleFilter);
  }

  override onRefresh(): void {
    this.showFilters();
    this.bagList.items = this.bag;
    this.showChosen();
  }

  private showChosen(): void {
    const { heroes } = HeroModule.Ins;
    const { chosenUuids } = this.data;
    // The second number counts the owned heroes, whatever the filters or `maxChoose` say: 3 chosen
    // of 45 reads "3/45".
    this.counter.string = `${chosenUuids.length}/${heroes.length}`;
    // Filtering the module's heroes keeps their order there, not the order in which they were
    // tapped.
    this.chosenList.updateItems(heroes.filter(({ uuid }) => chosenUuids.includes(uuid)).map(heroEntry));
  }

  /** Those who can't be chosen stand last, and the weakest first. */
  private get bag(): HeroChoice[] {
    // Ranks are compared from left to right, and the first difference decides. Of two free heroes,
    // [0, 3, 10, …] and [0, 2, 40, …], the differences start 0, 1, so the one with 3 stars comes
    // later despite its lower level. A locked hero starts with 1 and goes behind every free one.
    // Ranks are worked out before sorting, so `lockCheck()` does not run at each comparison.
    const rank = ({ uuid, starLevel, level, code }: Hero) => [Number(isPlaced(uuid)), starLevel, level, code];
    // `filter()` makes a new array, so the sorting further down does not disturb the module's own.
    return HeroModule.Ins.heroes
      .filter(hero => this.passes(hero))
      .map(hero => ({ hero, rank: rank(hero) }))
      .sort((a, b) => a.rank.map((value, i) => value - b.rank[i]!).find(Boolean) ?? 0)
      .map(({ hero }) => ({
        hero: heroEntry(hero),
        boardPos: hero.pos,
        isChosen: this.data.chosenUuids.includes(hero.uuid),
        onClick: () => this.choose(hero),
      }));
  }

  // ---------------------------------------------------------------- heroes

  private choose(hero: Hero): void {
    const { chosenUuids } = this.data;
    const { locked, tip } = HeroModule.Ins.lockCheck(hero.uuid);
    // Compares the number before this tap: with a limit of 30, a hero is still added at 29, and at
    // 30 the toast appears.
    if (chosenUuids.length >= this.maxChoose) toast.show(`一次最多选择${this.maxChoose}个灵将`);
    else if (locked) toast.show(tip);
    else {
      flip(chosenUuids, hero.uuid);
      // Comes before the redraw, so whatever the owner changes in the selection here is shown at
      // once.
      this.onChooseChanged?.(hero);
      this.showChange();
    }
  }

  private drop(uuid: string): void {
    // Needs no checks: the uuid comes from the list of chosen heroes, so flipping takes it out.
    flip(this.data.chosenUuids, uuid);
    this.showChange();
  }

  private showChange(): void {
    // The entries carry `isChosen` as a plain value, so they have to be built anew for the marks
    // to change.
    this.bagList.updateItems(this.bag);
    this.showChosen();
  }

  private chooseAll(): void {
    // `passes()` has to stand first: it rejects heroes without a table row, which the lookup at
    // the end takes for granted.
    const isSpare = (hero: Hero) =>
      this.passes(hero) && !isPlaced(hero.uuid) && HeroTable.get(hero.code)!.initStar <= BEST_STAR;
    // Takes them in the module's order, not in the sorted order of the bag list; of 40 spare
    // heroes, the first 30 are chosen.
    const spare = HeroModule.Ins.heroes.filter(isSpare).slice(0, this.maxChoose);
    // Replaces what was chosen before, but within the same array, which the owner may be holding.
    this.data.chosenUuids.splice(0, Number.POSITIVE_INFINITY, ...spare.map(({ uuid }) => uuid));
    this.applyBindings();
  }

  // ---------------------------------------------------------------- filters

  private passes(hero: Hero): boolean {
    // A hero has to match both lists, and within a list one match is enough. With races [Fire] and
    // stars [2, 3], a Fire hero that begins with 2 stars passes, while a Water hero with 2 does
    // not. A code without a table row never passes.
    const row = HeroTable.get(hero.code);
    const [races, stars] = this.data.filter;
    const isListed = (list: readonly number[], value: number) => !list.length || list.includes(value);
    return row !== undefined && this.heroFilter(hero) && isListed(races, row.race) && isListed(stars, row.initStar);
  }

  private showFilters(): void {
    const { filter, expanded } = this.data;
    this.filterBox.active = expanded;
    this.filterList.items = filters.map(({ list, value, ...look }) => {
      // `list` is the position in the `filter` pair: 0 for races, 1 for stars.
      const chosen = (filter[list] as number[]).includes(value);
      return { ...look, chosen, choseSource: ResPath.commonPath('selection') };
    });
  }

  private toggleFilters(): void {
    DoubleTap.Ins.noteTurn();
    // Kept in the owner's data, so the panel opens the way it was left if it gets the same object
    // again.
    this.data.expanded = !this.data.expanded;
    this.showFilters();
  }

  private toggleFilter(index: number): void {
    // The index counts through `filters`, where six races come before the stars: index 8 is star
    // 3, so 3 is flipped in the second list.
    const { list, value } = filters[index]!;
    flip(this.data.filter[list] as number[], value);
    this.showFilters();
    // The choice itself is untouched: heroes that a filter now hides stay chosen, and stay in the
    // upper list.
    this.bagList.items = this.bag;
  }
}

/**
 * The same test that makes `choose()` refuse a hero, so sorting and automatic choice agree with
 * it.
 */
const isPlaced = (uuid: string) => HeroModule.Ins.lockCheck(uuid).locked;

/**
 * Adds the value if it is missing and removes it otherwise, in the caller's own array: flipping 3
 * in [1, 3] leaves [1], and flipping 2 gives [1, 3, 2].
 */
function flip<T>(list: T[], value: T): void {
  DoubleTap.Ins.noteTurn();
  const index = list.indexOf(value);
  if (index < 0) list.push(value);
  else list.splice(index, 1);
}
