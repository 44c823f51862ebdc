/** The play field: so many cells, around its middle. */
export const HudOffsetConst = { x: 10, y: 22, size: 75 } as const;
