import { num } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Where the tiles of each level lie. */
export const AlpacaTileTable = defineTable('AlpacaTileTable', {
  id: num,
  level: num,
  /** Of its middle; a tile is 80 wide. */
  x: num,
  y: num,
  /** The layer: higher ones cover lower ones. */
  z: num,
});
