/** A way to one kind of trial. */
type TrialDoor = readonly [
  icon: string,
  /** In `HeroTrialTable`. */
  kind: number,
  caption?: string,
];

export type HeroTrialConfig = readonly [scenery: string, TrialDoor, TrialDoor];

export const sampleHeroTrial: HeroTrialConfig = [
  'bg_void_night',
  ['flare_purple', 801, '无相试炼'],
  ['flare_blue', 802, '虚白试炼'],
];
