import { BagProxy } from '../../bag/BagProxy';
import { listOf } from '../../core/base/readJson';
import { toast } from '../../core/open/toast';
import { CelestialBookTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';

/** The bag makes the book of its item. False when the player lacks that; some books have no item at all. */
export function activateBook(code: number): boolean {
  const [item] = listOf(CelestialBookTable.get(code)?.activateCost);
  const canActivate = CelestialBookModule.Ins.canActivate(code);
  if (item && canActivate) BagProxy.Ins.compose({ code: item[1], num: 1 });
  else if (item) toast.show('道具不足');
  return canActivate;
}
