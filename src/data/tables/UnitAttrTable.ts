import { json, num, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Monsters. The client only asks who they are; what they can do is for the battles that the server computes. */
export const UnitAttrTable = defineTable('UnitAttrTable', {
  code: num,
  /** In `HeroTable`: whose look and name it has. */
  heroCode: num,
  level: num,
  /** `UnitKind` */
  kind: num,
  atk: num,
  life: num,
  defence: num,
  speed: num,
  /** At the beginning. */
  anger: num,
  angerMax: num,
  /** In `SkillTable`. */
  skills: json<number[]>(),
  _: unread(),
  /** These are in ten-thousandths. */
  crit: num,
  critHurt: num,
  antiCrit: num,
  hit: num,
  miss: num,
  precise: num,
  parry: num,
  parryPower: num,
});
export type UnitAttrRow = RowOf<typeof UnitAttrTable>;
