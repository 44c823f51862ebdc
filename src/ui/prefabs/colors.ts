/** Text colours that read well on the frames of `pictures.ts`. */
export const INK = '#4a2f1d';
export const PALE = '#f6e7c8';
export const GOLD = '#ffd98a';
export const MUTED = '#b9a184';
