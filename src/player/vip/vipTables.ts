import { costs, json, num, rewards } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

type AttrBonus = readonly (readonly [attr: number, value: number])[];

/** This row says what the VIP window shows: the columns in which it has a 1. */
export const SHOWN_PRIVILEGES = 999999;

/** What players of a VIP level may do. Besides the levels it has the row `SHOWN_PRIVILEGES`. */
export const VipPrivilegeTable = defineTable('VipPrivilegeTable', {
  vipLevel: num,
  /** How often a day. */
  blackMarketRefresh: num,
  seasonCount: num,
  exchangeCount: num,
  /** Of a percent. */
  tenthRate: num,
  /** For the heroes on the field, in hundredths. */
  fieldBonus: json<AttrBonus | number>(),
  fieldBonus2: json<AttrBonus | number>(),
  friendSlots: num,
  canyonBuyCount: num,
  /** The black market buys by itself. */
  vipFeature: num,
});

export type VipPrivilegeRow = RowOf<typeof VipPrivilegeTable>;

export const VipLevelTable = defineTable('VipLevelTable', {
  level: num,
  /** In all, from the first level on. */
  exp: num,
  /** The level's gift, and what it costs. */
  rewards,
  price: costs,
  /** Percent of the usual price. 0 is none. */
  discount: num,
  /** Of the privilege card, each day. */
  rewards2: rewards,
});
