import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingModule } from '../FishingModule';
import { FishingModuleEventType } from '../FishingModuleEventType';
import { SpiritKindTable } from '../fishingTables';
import { EssenceGearModule } from '../gear/EssenceGearModule';
import { kindOf, roomFor } from '../gear/jarRules';
import { sampleFishing, sampleSpirits } from '../sampleFishing';
import { EssenceSwapItem } from './EssenceSwapItem';

/** There is no room for another spirit of that kind: the player may sell one, and keep what was just caught. */
@RegisterClass('EssenceSwapPopup')
export class EssenceSwapPopup extends PopupView {
  private readonly caughtKind = this.c('caughtKind', GameLabel);
  private readonly caught = this.c('caught', EssenceSwapItem);
  private readonly owned = this.c('owned', GameLabel);
  private readonly list = this.c('spirits', ScrollListView<EssenceSwapItem>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    const { SwapListChanged, SpiritsChanged, InfoChanged } = FishingModuleEventType;
    for (const change of [SwapListChanged, SpiritsChanged, InfoChanged]) {
      this.listen(FishingModule.Ins, change, this.refresh);
    }
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { caughtFish, info } = FishingModule.Ins;
    if (!caughtFish || !info) {
      this.close(); // it has its place now
      return;
    }
    const kind = kindOf(caughtFish);
    const { name = '' } = SpiritKindTable.get(kind) ?? {};
    const spirits = EssenceGearModule.Ins.spiritsOfKind(kind);
    this.caughtKind.string = `当前钓中:${name}`;
    this.caught.data = caughtFish;
    this.owned.string = `拥有${name}: ${spirits.length}/${roomFor(kind, info.level)}`;
    this.list.updateItems(spirits);
  }
}

sampleArgs(EssenceSwapPopup, () => {
  sampleFishing();
  return void FishingModule.Ins.updateInfo({ level: 4, fish: { ...sampleSpirits()[1]!, uuid: 'caught' } });
});
