declare global {
  /** Short texts over the game: of any text, of a thing that was obtained, and of a text again. */
  var $t: (text: unknown) => void;
  var $ta: (item: object) => void;
  var $tb: (text: string) => void;
}

globalThis.$t ??= () => {};
globalThis.$ta ??= () => {};
globalThis.$tb ??= () => {};

export {};
