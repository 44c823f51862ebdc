/** What the server keeps of one task of an activity. */
export interface ActTask {
  code: number;
  /** How far the player has got. */
  key: number;
  /** The reward has been claimed. */
  received?: boolean;
  /** Tasks of one kind count the same. */
  taskType?: number;
  /** When it was done, in server seconds. */
  dt?: number;
}
