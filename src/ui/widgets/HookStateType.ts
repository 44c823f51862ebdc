/** Words of the stacking game: keys of its values, names of its timers, states of the hook and of the blocks. */
export const HookStateType = {
  playing: 'playing',
  floorCount: 'floorCount',
  failCount: 'failCount',
  blockIndex: 'blockIndex',
  blockWidth: 'blockWidth',
  blockHeight: 'blockHeight',
  ropeHeight: 'ropeHeight',
  envHeight: 'envHeight',
  lineY: 'lineY',
  swingAmp: 'swingAmp',
  hookX: 'hookX',
  hookY: 'hookY',
  collapsing: 'collapsing',

  intro: 'intro',
  hookLower: 'hookLower',
  blockLower: 'blockLower',
  hookRise: 'hookRise',
  bgScroll: 'bgScroll',
  blockScroll: 'blockScroll',
  lineScroll: 'lineScroll',

  hookDown: 'hookDown',
  hookUp: 'hookUp',
  hookIdle: 'hookIdle',

  SWING: 'SWING',
  RELEASE: 'RELEASE',
  DROP: 'DROP',
  LAND: 'LAND',
  TIP_LEFT: 'TIP_LEFT',
  TIP_RIGHT: 'TIP_RIGHT',
  OUT: 'OUT',
} as const;

export type HookStateType = (typeof HookStateType)[keyof typeof HookStateType];
