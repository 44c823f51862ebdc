declare global {
  /** The view that the screen layer shows, or showed last; empty before the first one. */
  var $lastFlNm: string;
  /** Space below the windows on an iPhone, for its gesture bar. */
  var $defIphoneBottom: number;
  /** The main menu's bar. */
  var $hideMian: () => void;
  var $showMian: () => void;
}

globalThis.$lastFlNm ??= '';
globalThis.$defIphoneBottom ??= 40;
globalThis.$hideMian ??= () => {};
globalThis.$showMian ??= () => {};

export {};
