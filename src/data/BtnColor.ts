/** Looks of a coloured button; the last ones have a picture for one use each. */
export enum BtnColor {
  NONE = 0,
  GREEN = 1,
  YELLOW = 2,
  GRAY = 3,
  PURPLE = 4,
  BLUE = 5,
  INVITE = 6,
  INACTIVE = 7,
  CLAIM = 8,
  SEIZE = 9,
  RED = 10,
  GOTO = 11,
}
