/** Of the bar that both sides share. */
export const BAR = { width: 480, height: 44 } as const;
