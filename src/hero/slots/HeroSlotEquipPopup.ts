import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EquipModule } from '../../equip/EquipModule';
import { sampleEquips } from '../../equip/sampleEquips';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { HeroModule } from '../HeroModule';
import type { HeroSlotEquipItem } from './HeroSlotEquipItem';
import { HeroSlotModule } from './HeroSlotModule';
import { sampleSlots } from './sampleSlots';

/** What those wear whose equipment the slots share. */
@RegisterClass('HeroSlotEquipPopup')
export class HeroSlotEquipPopup extends PopupView {
  private readonly list = this.c('pieces', ScrollListView<HeroSlotEquipItem>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const heroes = HeroSlotModule.Ins.info.topHeroes.flatMap(uuid => HeroModule.Ins.getHero(uuid) ?? []);
    this.list.items = heroes.flatMap(hero => EquipModule.Ins.equipsOfHero(hero.uuid).map(equip => ({ hero, equip })));
  }
}

sampleArgs(HeroSlotEquipPopup, () => {
  sampleEquips();
  sampleSlots();
  return undefined;
});
