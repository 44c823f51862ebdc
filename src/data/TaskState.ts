/** State of a task as the server keeps it. Rows on screen show a GoodsState. */
export enum TaskState {
  UNDONE = 0,
  DONE = 1,
  RECEIVE = 2,
}
