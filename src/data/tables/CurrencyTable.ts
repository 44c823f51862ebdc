import { num, text, unread } from '../../core/tables/columns';
import { defineListTable, type RowOf } from '../../core/tables/defineTable';

/** Currencies and kinds of experience. */
export const CurrencyTable = defineListTable('CurrencyTable', {
  /** `EntityType.Currency` or `EntityType.Exp` */
  kind: num,
  /** `CurrencyType` or `VirtualItemType` */
  code: num,
  num,
  quality: num,
  icon: text,
  name: text,
  _: unread(),
  desc: text,
  __: unread(),
  /** 1: a reward of it is used at once, and the player is only told. */
  splitReward: num,
});

export type CurrencyRow = RowOf<typeof CurrencyTable>;
