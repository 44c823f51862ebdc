/** Sorts of items that mean something to the game. There are more, and `ItemTypeTable` has names for them all. */
export enum ItemSubType {
  /** Gives everything in it. */
  BundlePack = 8,
  /** The player chooses one thing out of it. */
  ChoicePack = 9,
  HeroShard = 12,
  /** Pays for the goods that it names. */
  GoodsCoupon = 14,
  AvatarItem = 18,
  /** Works in the background: the bag doesn't show it. */
  Unlisted = 23,
  /** Nobody sees beforehand what is in it. */
  SealedPack = 41,
  BoostItem = 43,
  /** As good as money. */
  Voucher = 46,
  WeaponOptionItem = 47,
  FishBait = 48,
  ComposeMaterial = 51,
  WeaponConvertItem = 55,
  RuneConvertItem = 56,
  RuneBlueprint = 61,
  OtherShard = 62,
}
