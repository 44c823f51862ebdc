import { entityOf } from '../../../battle/formation/board/HeroHeadItem';
import { heroEntry } from '../../../battle/formation/board/TeamPosItem';
import type { HeroPickItem } from '../../../battle/formation/pick/HeroPickItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { Quality } from '../../../data/Quality';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroTable } from '../../../hero/HeroTable';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { sampleHeroes } from '../../../hero/sampleHeroes';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';

interface HeroSwapPickArgs {
  /** Their uuids: they are in the exchange already. */
  exclude: readonly string[];
  callback(hero: Hero): void;
}

/** Here the player chooses a hero for the exchange: one of the best, and none that is void. */
@RegisterClass('ActHeroSwapPickPopup')
export class ActHeroSwapPickPopup extends PopupView<HeroSwapPickArgs> {
  private readonly classes = this.c('classes', ClassTabs);
  private readonly list = this.c('heroes', ScrollListView<HeroPickItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.classes.onSelect = () => this.refresh();
  }

  override onOpen(): void {
    this.classes.reset();
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { heroes, canGrow } = HeroModule.Ins;
    const listed = sortedHeroes(heroes, { first: canGrow }).filter(hero => this.isOffered(hero));
    this.list.items = listed.map(hero => ({
      hero: heroEntry(hero),
      boardPos: 0,
      onClick: () => {
        this.close();
        this.args.callback(hero);
      },
    }));
  }

  private isOffered(hero: Hero): boolean {
    const { heroClass = 0, bindType } = HeroTable.get(hero.code) ?? {};
    const isGood = entityOf(hero).quality >= Quality.Red && !bindType;
    return isGood && heroClass !== 0 && this.classes.shows(heroClass) && !this.args.exclude.includes(hero.uuid);
  }
}

sampleArgs(ActHeroSwapPickPopup, () => {
  sampleHeroes();
  return { exclude: [], callback() {} };
});
