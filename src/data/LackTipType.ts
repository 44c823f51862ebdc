/** How a shortage is told to the player. With `Panel` a cost check stops at the first one. */
export enum LackTipType {
  Text = 0,
  Panel = 1,
}
