/** The games of the game hall that have levels. */
export enum MiniGameKind {
  Alpaca = 1,
  ReservedA = 2,
  ReservedB = 3,
  Line = 4,
}
