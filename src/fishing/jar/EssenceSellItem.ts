import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { FishingProxy } from '../FishingProxy';
import { SpiritTable } from '../fishingTables';
import { SpiritRowItem } from './SpiritRowItem';

/** A place in the jar, with a spirit that can be sold. Without a `uuid` it is empty. */
@RegisterClass('EssenceSellItem')
export class EssenceSellItem extends SpiritRowItem {
  @field empty!: Node;

  override onRefresh(): void {
    super.onRefresh();
    this.empty.active = !this.data.uuid;
  }

  protected override onButton(): void {
    const { uuid, code } = this.data;
    const { name, price } = SpiritTable.get(code) ?? {};
    if (!price?.length) return;
    whenConfirmed({ message: `是否出售${name}，价格为${price[0]![2]}精魂` }, () => FishingProxy.Ins.sellFish({ uuid }));
  }
}
