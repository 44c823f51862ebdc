/** What the player can do with an item in the bag. */
export enum ItemUseMode {
  None = 0,
  Direct = 1,
  /** Several pieces make one of something else. */
  Compose = 2,
  Prompt = 3,
  /** It is used elsewhere. */
  Jump = 4,
}
