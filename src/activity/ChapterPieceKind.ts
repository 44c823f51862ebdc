/** What lies on the way in the chapter shop. */
export enum ChapterPieceKind {
  Box = 1,
  Lucky = 2,
  Shop = 3,
  BigBox = 4,
  Chapter = 5,
  Chose = 6,
  GiftBag = 7,
}
