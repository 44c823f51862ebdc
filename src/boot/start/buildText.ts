/** Undefined as long as the build has not put its own text in place of the mark. */
export const filled = (text: string) => (text.includes('##') ? undefined : text);
