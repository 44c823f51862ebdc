interface TagDrawTheme {
  scene: string;
  /** Behind the wheel and behind the big reward. */
  flare: string;
  arrow: string;
  /** Above the middle of the wheel. */
  arrowY: number;
}

/** By the `ui` of the configuration. Without one of these the prefab's pictures stay. */
export const tagDrawThemes: { readonly [ui: number]: TagDrawTheme | undefined } = {
  2: { scene: 'bg_night_moon', flare: 'flare_purple', arrow: 'arrow_up', arrowY: 136 },
};
