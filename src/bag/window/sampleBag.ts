import { sampleRunes } from '../../equip/rune/sampleRunes';
import { sampleMagic } from '../../treasure/magic/sampleMagic';
import { sampleToys } from '../../treasure/sampleToys';
import { BagModule } from '../BagModule';
import { ItemTable } from '../item/ItemTable';
import { sampleItem } from '../item/sampleItem';

/** Some of everything, for previews. */
export function fillSampleBag(): undefined {
  BagModule.Ins.onLogin();
  sampleRunes();
  sampleItem(0); // where no tables are loaded, it brings a few rows
  const rows = ItemTable.store.getValues().toArray();
  BagModule.Ins.setAll(rows.map(({ id }, i) => ({ code: id, num: [1, 25, 999, 12_345_678][i % 4] })));
  sampleToys();
  sampleMagic();
  return undefined;
}
