import { BagModule } from '../bag/BagModule';
import { ItemSubType } from '../bag/item/ItemSubType';
import { RegisterClass } from '../core/base/RegisterClass';
import { TouchEventType } from '../core/events/TouchEventType';
import { EntityType } from '../data/EntityType';
import { EntityFactory } from '../net/entity/EntityFactory';
import { ScrollListView } from '../ui/list/ScrollListView';
import { PopupView } from '../ui/view/PopupView';
import { sampleArgs } from '../ui/view/samples';
import { ScaleButton } from '../ui/widgets/ScaleButton';
import { BaitItem, type BaitRow } from './BaitItem';
import { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import { FishingProxy } from './FishingProxy';
import { sampleFishing } from './sampleFishing';

/** Here the player chooses with what the spirits are called. */
@RegisterClass('BaitChoosePopup')
export class BaitChoosePopup extends PopupView {
  private readonly current = this.c('current', BaitItem);
  private readonly list = this.c('baits', ScrollListView<BaitItem>);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);

  protected override onShow(): void {
    FishingModule.Ins.baits.hasNew = false;
    this.listen(FishingModule.Ins, FishingModuleEventType.BaitChanged, () => this.refresh());
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(): void {
    const { info, freeBait } = FishingModule.Ins;
    const bait = info?.bait ?? freeBait;
    const owned = BagModule.Ins.getByKind(ItemSubType.FishBait).map(({ code }) => code);
    const others = new Set([freeBait, ...owned]);
    others.delete(bait);
    this.current.data = rowOf(bait);
    this.list.items = [...others].map(code => ({ ...rowOf(code), cb: this.choose }));
  }

  private readonly choose = (code: number): void => {
    FishingProxy.Ins.useBait({ code });
    this.close();
  };
}

function rowOf(code: number): BaitRow {
  const num = BagModule.Ins.itemCount(code);
  const loader = EntityFactory.Ins.create({ kind: EntityType.Item, code, num })!;
  return { loader, isFree: code === FishingModule.Ins.freeBait };
}

sampleArgs(BaitChoosePopup, () => void sampleFishing());
