/** What a tab of the bag lists. */
export enum BagItemType {
  HERO = 0,
  ITEM = 1,
  CHIP = 3,
  TOY = 4,
  EQUIP = 5,
  PET = 7,
  GIFTBAG = 8,
  RUNE = 9,
  MAGICAL = 10,
}
