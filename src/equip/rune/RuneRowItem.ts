import { attrLines } from '../../bag/convert/attrLines';
import { GearRowItem } from '../../bag/convert/GearRowItem';
import { EntityType } from '../../data/EntityType';
import type { Rune } from '../../net/records/Rune';
import { attrsOfRune } from './attrsOfRune';

/** Base of the rows about a rune. */
export abstract class RuneRowItem<Data extends object> extends GearRowItem<Data> {
  /** One that somebody has, or any that there is. */
  protected showRune(rune: Rune | Pick<Rune, 'code'>): void {
    this.showGear(EntityType.Rune, rune, attrLines(attrsOfRune(rune)));
  }
}
