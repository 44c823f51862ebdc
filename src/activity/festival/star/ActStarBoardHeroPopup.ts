import { heroEntry } from '../../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { Quality } from '../../../data/Quality';
import type { HeroChoice } from '../../../hero/choice/HeroChoiceItem';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroTable } from '../../../hero/HeroTable';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { sampleHeroes } from '../../../hero/sampleHeroes';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActStarBoardHeroItem } from './ActStarBoardHeroItem';

interface StarBoardHeroArgs {
  /** Empty without one. */
  chosenUuid: string;
  onConfirm(uuid: string): void;
}

/** The player chooses the hero whose stars are to be reset. */
@RegisterClass('ActStarBoardHeroPopup')
export class ActStarBoardHeroPopup extends PopupView<StarBoardHeroArgs> {
  private readonly list = this.c('heroes', ScrollListView<ActStarBoardHeroItem>);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private chosenUuid = '';

  override onOpen({ chosenUuid }: StarBoardHeroArgs): void {
    this.chosenUuid = chosenUuid;
    this.list.scrollToIndex(0);
  }

  protected override onShow(): void {
    this.listen(HeroModule.Ins, HeroModuleEventType.HeroesChanged, () => this.refresh());
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** Bound ones can't be reset, and stand last. */
  override refresh(): void {
    const { heroes, boundMap } = HeroModule.Ins;
    const isFree = ({ uuid }: Hero) => !boundMap.has(uuid);
    const listed = sortedHeroes(heroes.filter(isOffered), { first: isFree, posOf: () => 0 });
    this.list.updateItems(
      listed.map((hero): HeroChoice => {
        const { uuid } = hero;
        const pick = () => (isFree(hero) ? this.pick(uuid) : toast.show('该灵将处于虚空绑定中，无法重置'));
        return {
          hero: heroEntry(hero),
          boardPos: 0,
          gray: !isFree(hero),
          isChosen: uuid === this.chosenUuid,
          onClick: pick,
        };
      }),
    );
  }

  private pick(uuid: string): void {
    this.chosenUuid = uuid;
    this.refresh();
  }

  private confirm(): void {
    if (!HeroModule.Ins.getHero(this.chosenUuid)) {
      toast.show('请先选择灵将');
      return;
    }
    this.close();
    this.args.onConfirm(this.chosenUuid);
  }
}

function isOffered({ code, starLevel }: Hero): boolean {
  const { quality = 0, bindType } = HeroTable.get(code) ?? {};
  return starLevel > 1 && quality >= Quality.Red && !bindType;
}

sampleArgs(ActStarBoardHeroPopup, () => {
  sampleHeroes();
  return { chosenUuid: '401', onConfirm() {} };
});
