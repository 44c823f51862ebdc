import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import { LayoutListView } from '../../list/LayoutListView';
import type { ItemIcon } from './ItemIcon';

/** As [kind, code, amount], as records, or the entities themselves. */
export type Things = Iterable<readonly number[] | EntityRecord>;

export function toRecords(things: Things = []): EntityRecord[] {
  const records = [...things].map(thing => ('kind' in thing ? thing : EntityConfigUtil.toEntityRecords([thing])[0]!));
  return records.filter(({ kind }) => kind > 0);
}

/** Icons of a few things in rows that lie in the middle. It grows with them, and without any it takes no room. */
@RegisterClass('ItemGrid')
export class ItemGrid extends LayoutListView<ItemIcon> {
  @field perRow = 4;
  /** Rows for which there is room; with more of them all icons are smaller. 0 is no limit. */
  @field room = 0;

  set things(things: Things | undefined) {
    this.items = toRecords(things);
    const { length } = this.items;
    const { spacingX } = this.content!;
    this.node.active = length > 0;
    this.node.width = Math.min(length, this.perRow) * (this.itemWidth + spacingX) - spacingX;
    if (this.room) this.node.setScale(Math.min(1, this.room / Math.ceil(length / this.perRow)));
  }
}
