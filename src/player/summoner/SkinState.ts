/** What the player can do with a skin or a title. Lists show them in this order. */
export enum SkinState {
  /** Buy it. */
  canActivate = 0,
  /** It is worn. */
  weared = 1,
  /** Wear it. */
  actived = 2,
  /** It is too dear, or comes by other ways. */
  locked = 3,
}
