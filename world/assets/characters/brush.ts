import { blend } from '../pictures/palette';

/** One drawn part of a figure, around the joint it turns on: x to the right, y downwards, in the skeleton's own units. */
export interface Part {
  /** Left, top, width, height of what the drawing covers. */
  box: [x: number, y: number, width: number, height: number];
  art: string;
}

/** Figures are outlined in one dark brown, with one thickness. */
export const line = '#2b1712';
export const stroke = `stroke="${line}" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"`;

/** Lighter by a share, or darker when it is negative. */
export const shade = (colour: string, amount: number) =>
  blend(colour, amount < 0 ? '#141414' : '#ffffff', Math.abs(amount));

/** The light falls from the upper left. */
export const fade = (id: string, top: string, bottom: string) =>
  `<linearGradient id="${id}" x1="0.2" y1="0" x2="0.5" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
