import { json, num, text } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** Frames around the players' pictures. */
export const HeadFrameTable = defineTable('HeadFrameTable', {
  code: num,
  /** What it takes to get it; empty for those that come by other ways. */
  consume: json<[kind: number, code: number, num: number][]>(),
  quality: num,
  /** In `GetWayTable`; 0 is none. */
  jumpId: num,
  /** The name of an icon. */
  framePic: text,
  /** What the skeleton plays. One without a skeleton is a picture. */
  animName: text,
  spineName: text,
  frameName: text,
  /** How long the player will have it: 永久, 7天. */
  obtainText: text,
});
