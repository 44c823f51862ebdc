/*
 * Lets the player pick one of the heroes handed in and passes it to onChoose after confirming. The
 * choice is kept as a uuid; a tap on a cell or on a class tab leads to refresh, which filters,
 * sorts and marks the list and redraws the chosen icon from that one field.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EntityType } from '../../../data/EntityType';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { HeroModule } from '../../HeroModule';
import { HeroTable } from '../../HeroTable';
import { sortedHeroes } from '../../list/heroOrder';
import { SoulCastModule } from '../SoulCastModule';
import { SAMPLE, sampleCasting } from '../sampleCasting';
import type { SoulCastHeroCell } from './SoulCastHeroCell';

interface HeroSelectArgs {
  heroes: readonly Hero[];
  /** Who is chosen at first. */
  uuid?: string;
  /**
   * Called only when the player confirms with a hero chosen, not when the popup is just closed.
   */
  onChoose(hero: Hero): void;
}

/** Here the player chooses whose soul is cast. */
@RegisterClass('SoulCastHeroSelectPopup')
export class SoulCastHeroSelectPopup extends PopupView<HeroSelectArgs> {
  private readonly chosenIcon = this.c('chosenIcon', ItemIcon);
  private readonly nobody = this.g('nobody');
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<SoulCastHeroCell>);
  private readonly okBtn = this.c('okBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /**
   * A uuid and not the hero, which is looked up afresh whenever it is needed.
   */
  private chosen?: string;

  protected override onInit(): void {
    this.classes.onSelect = () => this.refresh();
    // Tapping only marks the hero; nothing is handed out before confirm.
    this.list.addClickHandler((_, _index, candidate) => {
      this.chosen = candidate!.hero.uuid;
      this.refresh();
    });
  }

  override onOpen({ uuid }: HeroSelectArgs): void {
    // Takes the place of what was chosen at an earlier opening, also when no uuid is given.
    this.chosen = uuid;
    this.classes.reset();
  }

  protected override onShow(): void {
    this.listen(this.okBtn, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** Void heroes have no soul of their own. Those who have come furthest stand first. */
  override refresh(): void {
    const stageOf = (hero: Hero) => SoulCastModule.Ins.stageOf(hero.uuid);
    const heroes = this.args.heroes.filter(({ code }) => {
      // A code missing from the table gets class 0 and drops out, as does a hero with a bindType
      // other than 0.
      const { heroClass = 0, bindType = 0 } = HeroTable.get(code) ?? {};
      return heroClass && !bindType && this.classes.shows(heroClass);
    });
    // The sort is stable, so heroes at the same stage keep the order from sortedHeroes. With
    // stages 3, 7 and 3 the second moves to the front and the other two stay as they were. posOf
    // gives the same position for all, so it sets none of them apart.
    const sorted = sortedHeroes(heroes, { posOf: () => 0 }).sort((a, b) => stageOf(b) - stageOf(a));
    // The mark is part of the data, so a new choice needs the whole list handed over again.
    this.list.updateItems(sorted.map(hero => ({ hero, isChosen: hero.uuid === this.chosen })));
    const { hero } = this;
    this.nobody.active = !hero;
    // Without a hero the icon gets undefined, and the empty slot shows instead.
    this.chosenIcon.data = hero && { kind: EntityType.Hero, code: hero.code, uuid: hero.uuid };
  }

  /**
   * Searches all heroes and not just the filtered list, so a choice stays valid when another class
   * tab hides its cell.
   */
  private get hero(): Hero | undefined {
    return HeroModule.Ins.getHero(this.chosen ?? '');
  }

  private confirm(): void {
    const { hero } = this;
    // Also true if the chosen uuid no longer belongs to a hero. The popup then stays open for
    // another choice.
    if (!hero) {
      toast.show('未选中灵将！');
      return;
    }
    // Closing comes before the callback, and args are still read after it, so close must leave
    // them in place.
    this.close();
    this.args.onChoose(hero);
  }
}

sampleArgs(SoulCastHeroSelectPopup, () => {
  sampleCasting();
  return { heroes: HeroModule.Ins.heroes, uuid: SAMPLE, onChoose: () => {} };
});
