import type { Thing } from '../../../bag/item/ItemTable';
import { json, num, text, unread } from '../../../core/tables/columns';
import { defineTable } from '../../../core/tables/defineTable';

/** What can lie on the way through a chapter, by event. */
export const ChapterEventTable = defineTable('ChapterEventTable', {
  id: num,
  /** A `ChapterPieceKind`. */
  kind: num,
  rewards: json<readonly Thing[]>(),
  reserved: unread(),
  goods: unread(),
  /** The place of its row in the configuration, from 1 on. */
  luckyIdx: json<readonly number[]>(),
  quality: unread(),
  /** The chapter that ends here. */
  chapterNo: num,
  desc: text,
  note: unread(),
  question: text,
  /** By answer. */
  option: json<readonly string[]>(),
  optionRewards: json<readonly (readonly Thing[])[]>(),
  optionResults: json<readonly string[]>(),
});

/** The floors of each chapter. */
export const ChapterRewardTable = defineTable('ChapterRewardTable', {
  id: num,
  floorNo: num,
  chapterNo: num,
});
