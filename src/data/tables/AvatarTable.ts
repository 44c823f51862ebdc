import { num, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** The heroes that can be collected, one row for each kind. Each unlocks a picture for the player's own head. */
export const AvatarTable = defineTable('AvatarTable', {
  /** The hero's kind. */
  subType: num,
  _: unread(),
  /** The picture. */
  img: text,
  /** In `HeroTable`: the hero that stands for the kind. */
  code: num,
});
export type AvatarRow = RowOf<typeof AvatarTable>;
