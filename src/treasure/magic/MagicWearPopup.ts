import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { Magical } from '../../net/records/Magical';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { MagicChoiceItem } from './MagicChoiceItem';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { qualityOf } from './magicRules';
import { sampleMagic } from './sampleMagic';
import { wearMagic } from './wearMagic';

/** The player chooses the weapon that a hero wears. */
@RegisterClass('MagicWearPopup')
export class MagicWearPopup extends PopupView<{ heroUuid: string }> {
  private readonly weapons = this.c('weapons', ScrollListView<MagicChoiceItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.weapons.items = [];
  }

  override refresh(): void {
    const idle = MagicModule.Ins.wearable.filter(({ heroUuid }) => !heroUuid);
    this.weapons.updateItems(idle.sort(bestFirst).map(magicInfo => ({ magicInfo, onClick: this.wear })));
  }

  protected override onShow(): void {
    this.listen(MagicModule.Ins, MagicModuleEventType.WeaponsChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private readonly wear = ({ uuid }: Magical): void => {
    wearMagic(uuid, this.args.heroUuid);
    this.close();
  };
}

const bestFirst = (a: Magical, b: Magical): number =>
  qualityOf(b.code) - qualityOf(a.code) || b.star - a.star || b.level - a.level || a.code - b.code;

sampleArgs(MagicWearPopup, () => {
  sampleMagic();
  return { heroUuid: '409' };
});
