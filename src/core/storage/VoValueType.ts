/** The byte before each stored value. */
export enum VoValueType {
  /** Whole number of any size. */
  Int = 1,
  Float = 2,
  Number = 3,
  Boolean = 4,
  Enum = 5,
  String = 7,
  List = 11,
  Dictionary = 12,
  Vec2 = 13,
  /** Of a registered class, or plain. */
  Object = 14,
  Vec3 = 15,
  Array = 17,
  Color = 18,
  Null = 19,
}
