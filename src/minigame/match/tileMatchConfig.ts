export type TileMatchConfig = readonly [
  reserved1: unknown,
  reserved2: unknown,
  reserved3: unknown,
  game: TileMatchGame,
];

type TileMatchGame = readonly [
  /** Points of a single piece. */
  base: number,
  limits: readonly [removals: number, seconds: number],
  rules: readonly (readonly [text: string])[],
];

/** What the world offers and the preview shows. */
export const sampleTileMatch: TileMatchConfig = [
  0,
  0,
  0,
  [
    1,
    [15, 60],
    [
      ['1.点击相连的相同图案，即可将它们一起掷出'],
      ['2.一次掷出越多得分越高，4个起双倍，7个起三倍，10个起四倍'],
      ['3.共可掷出15次，限时60秒，按得分发放奖励'],
    ],
  ],
];
