import { EntityType } from '../data/EntityType';
import type { BagItem } from './BagMsg';

export type ItemRecord = Pick<BagItem, 'code'> & Partial<Pick<BagItem, 'num' | 'expireAt'>>;

/** What the player has of an item. Pieces that expire at different times lie apart. */
export class BagEntry {
  readonly kind = EntityType.Item;
  readonly code: number;
  num = 0;
  /** Server seconds; 0 never expires. */
  readonly expireAt: number;
  readonly uuid: string;

  constructor({ code, expireAt = 0 }: ItemRecord) {
    this.code = code;
    this.expireAt = expireAt;
    this.uuid = `${code}_${expireAt}`;
  }
}
