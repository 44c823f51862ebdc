import { json, num, text, unread } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';
import type { FlagCondKind } from './GuildEnum';

const piece = {
  /** How a guild comes by it. Empty: it is free. */
  condition: json<readonly [FlagCondKind, number]>(),
  /** As a thing of the player's. */
  itemIcon: text,
  desc: text,
};

/** The emblems of banners. */
export const GuildFlagIconTable = defineTable('GuildFlagIconTable', {
  id: num,
  flagIcon: text,
  iconName: text,
  ...piece,
});
export type GuildFlagIconRow = RowOf<typeof GuildFlagIconTable>;

/** The cloths of banners. */
export const GuildFlagBgTable = defineTable('GuildFlagBgTable', { id: num, flagBg: text, bgName: text, ...piece });
export type GuildFlagBgRow = RowOf<typeof GuildFlagBgTable>;

/** `exp` leads to the next level. */
export const GuildLevelTable = defineTable('GuildLevelTable', {
  level: num,
  maxMembers: num,
  others: unread(4),
  exp: num,
});

/** The halves of names that are proposed. */
export const GuildNameTable = defineTable('GuildNameTable', { id: num, firstPart: text, secondPart: text });
