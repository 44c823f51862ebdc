/** Gets what a tester has typed into the boxes of the row. */
export type Command = (params: readonly string[]) => void;
export type Commands = Readonly<Record<string, Command>>;

/** 0 for an empty text, as for one that is no number. */
export const toNumber = (text = ''): number => Number(text) || 0;
