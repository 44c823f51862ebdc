import { num, text, texts } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';

/** What heroes and their skins look like. Pictures are named as `ResPath.iconPath` takes them. */
export const HeroModelTable = defineTable('HeroModelTable', {
  code: num,
  /** As players know the hero. */
  name: text,
  /** The head. */
  avatar: text,
  /** The whole figure. */
  picture: text,
  /** The icon of the hero where it is a thing among others. */
  portrait: text,
  description: text,
  /** The skeleton: `heroModelPath` has its place. */
  spine: text,
  /** Per cent */
  modelScale: num,
  /** 1: its textures are shown in full size. */
  highQuality: num,
  type: num,
  /** Above 0: something else that is shown with the look. */
  auxNumber3: num,
  /** One more picture. */
  auxText2: text,
  /** Sounds of what it says. */
  voices: texts(2),
  /** Of a skin: its place among the quality words. */
  grade: num,
  /** The head where skins are chosen. */
  skinIcon: text,
});
export type HeroModelRow = RowOf<typeof HeroModelTable>;
