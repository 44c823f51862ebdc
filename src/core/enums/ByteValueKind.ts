/** How a value is read from bytes. */
export enum ByteValueKind {
  Byte = 0,
  Short = 1,
  Int = 2,
  Number = 3,
  Boolean = 4,
  String = 5,
  /** A string, parsed. */
  Json = 6,
  /** The same as `Json`. */
  Any = 7,
}
