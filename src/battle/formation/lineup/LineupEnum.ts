import { HeroPosChange } from '../../../hero/HeroPosChange';

/** How a hero joins a line-up. */
export enum LineupPlaceKind {
  Normal = 0,
  /** With the levels of another hero. */
  Resonance = 1,
}

/** How a hero leaves its place: as in other teams, or while what it wore and whose levels it had stay there. */
export const LineupChangeKind = { ...HeroPosChange, Swap: 1000 } as const;

/** Why a line-up was saved. */
export enum LineupSaveSource {
  /** It began as the main team. */
  Init = 'Init',
  /** A hero joined with the levels of another one. */
  Resonance = 'Resonance',
  Remove = 'Remove',
  /** Another hero took a place. */
  Swap = 'Swap',
  /** Heroes changed their positions. */
  Move = 'Move',
  /** Gear came off. */
  TakeOff = 'TakeOff',
  /** Gear was put on, perhaps in place of other gear. */
  Replace = 'Replace',
}
