import { json, num, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

// In the texts {1} stands for the master's name, {2} for the servant's, {3} and {4} for that of a third player.

/** What masters and servants do together. */
export const FriendPetInteractTable = defineTable('FriendPetInteractTable', {
  id: num,
  name: text,
  masterText: text,
  petText: text,
  /** Of the scene: the name of a picture. */
  img: text,
  /** The `PetIdentity` of who begins it. */
  kind: num,
  /** Not 0: the player can choose it. */
  enabled: num,
  _: unread(),
  /** Before it is chosen. */
  otherText: text,
  /** What it may bring. */
  rewards: json<readonly (readonly (readonly [kind: number, code: number, num?: number])[])[]>(),
  /** How everybody is told of it, in `MsgTemplateTable`. */
  templateId: num,
});
export type FriendPetInteractRow = RowOf<typeof FriendPetInteractTable>;

/** For each of the three who may read it. */
const readers = { masterText: text, petText: text, otherText: text };

/** What has happened, in one line. `battleResult` is 1 when whoever attacked has won, else 0. */
export const FriendPetRecordTextTable = defineTable('FriendPetRecordTextTable', {
  code: num,
  /** `RecordKind` */
  kind: num,
  battleResult: num,
  ...readers,
});

/** The same as a letter, with the party whose team each reader sees. */
export const FriendPetMailTextTable = defineTable('FriendPetMailTextTable', {
  code: num,
  /** `RecordKind` */
  kind: num,
  battleResult: num,
  title: text,
  ...readers,
  masterShow: num,
  petShow: num,
  otherShow: num,
});
export type FriendPetMailTextRow = RowOf<typeof FriendPetMailTextTable>;

/** Why work has ended: `kind` is a `WorkEndReason`. */
export const FriendPetWorkTextTable = defineTable('FriendPetWorkTextTable', {
  kind: num,
  masterText: text,
  petText: text,
});
