export type ComboTapConfig = readonly [
  reserved1: unknown,
  reserved2: unknown,
  reserved3: unknown,
  game: readonly [
    reserved: unknown,
    points: NotePoints,
    patterns: readonly WaveSizes[],
    rules: readonly (readonly [text: string])[],
  ],
];

/** What a note brings. */
export type NotePoints = readonly [missed: number, good: number, exact: number];

/** Notes that come close behind each other, wave after wave. */
export type WaveSizes = readonly number[];
