import { RegisterClass } from '../../core/base/RegisterClass';
import { CatchSizeName } from '../../data/GameConst';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Fish } from '../../net/records/Fish';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { SpiritKind } from '../FishingEnum';
import type { EssenceSellItem } from './EssenceSellItem';

interface KindGroup {
  spiritKind: SpiritKind;
  /** One for each place. Those without a `uuid` are empty. */
  spirits: readonly Fish[];
}

/** All places in the jar for one kind of spirits. */
@RegisterClass('EssenceKindGroupItem')
export class EssenceKindGroupItem extends BaseItem<KindGroup> {
  @field kindLabel!: Label;
  @field countLabel!: Label;
  @field slots!: LayoutListView<EssenceSellItem>;

  override onRefresh(): void {
    const { spiritKind, spirits } = this.data;
    this.kindLabel.string = CatchSizeName[spiritKind] ?? '';
    this.countLabel.string = `${spirits.filter(({ uuid }) => uuid).length}/${spirits.length}`;
    this.slots.items = spirits;
  }
}
