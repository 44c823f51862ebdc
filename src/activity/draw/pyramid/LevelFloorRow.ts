import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { LevelFloorCell, LevelFloorCellData } from './LevelFloorCell';

const CELL = 120;

export interface LevelFloorRowData {
  cells: readonly LevelFloorCellData[];
  /** The highest floor has one. */
  widthUnits: number;
}

/** A floor: the higher, the narrower. */
@RegisterClass('LevelFloorRow')
export class LevelFloorRow extends BaseItem<LevelFloorRowData> {
  @field cells!: LayoutListView<LevelFloorCell>;

  override onRefresh(): void {
    const { cells, widthUnits } = this.data;
    const { length } = cells;
    this.node.width = 50 + 100 * widthUnits;
    this.cells.content!.spacingX = length > 1 ? (this.node.width - CELL * length) / (length - 1) : 0;
    this.cells.items = cells;
  }
}
