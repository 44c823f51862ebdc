/** Of the views below the tabs of a hero's window. They stand on a dark plate, which they needn't bring. */
export const PANEL_SIZE = [688, 480] as const;
