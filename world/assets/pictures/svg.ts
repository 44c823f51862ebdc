/** Left, top, right and bottom of a nine-patch: what keeps its size while the middle stretches. */
export type Borders = [left: number, top: number, right: number, bottom: number];

export interface Picture {
  width: number;
  height: number;
  /** SVG elements, with their own gradients. */
  body: string;
  borders?: Borders;
}

export function toSvg({ width, height, body }: Picture): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}

/** A colour, or a colour with its opacity: `#fff/0.5`. */
function stop(colour: string, offset: number): string {
  const [paint, opacity] = colour.split('/');
  return `<stop offset="${round(offset)}" stop-color="${paint}"${opacity ? ` stop-opacity="${opacity}"` : ''}/>`;
}

/** Evenly spaced colours; `colour@0.3` places one. */
function stops(colours: readonly string[]): string {
  return colours
    .map((colour, i) => {
      const [paint, at] = colour.split('@');
      return stop(paint!, at === undefined ? i / (colours.length - 1) : Number(at));
    })
    .join('');
}

/** From top to bottom. */
export function vertical(id: string, ...colours: string[]): string {
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops(colours)}</linearGradient>`;
}

/** From upper left to lower right. */
export function diagonal(id: string, ...colours: string[]): string {
  return `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1">${stops(colours)}</linearGradient>`;
}

/** From the middle outward. */
export function radial(id: string, ...colours: string[]): string {
  return `<radialGradient id="${id}">${stops(colours)}</radialGradient>`;
}

export function rect(x: number, y: number, width: number, height: number, radius: number, attributes: string): string {
  return `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${radius}" ${attributes}/>`;
}

/** A rectangle `inset` pixels inside a picture of the given size. */
export function inner(width: number, height: number, inset: number, radius: number, attributes: string): string {
  return rect(inset, inset, width - 2 * inset, height - 2 * inset, radius, attributes);
}

export function circle(x: number, y: number, radius: number, attributes: string): string {
  return `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" ${attributes}/>`;
}

export function path(d: string, attributes: string): string {
  return `<path d="${d}" ${attributes}/>`;
}

export function group(transform: string, ...parts: string[]): string {
  return `<g transform="${transform}">${parts.join('')}</g>`;
}

export const round = (value: number) => Math.round(value * 100) / 100;

/** Draws a corner piece in all four corners; the piece is made for the upper left one. */
export function inCorners(width: number, height: number, piece: string): string {
  return [
    piece,
    group(`translate(${width} 0) scale(-1 1)`, piece),
    group(`translate(0 ${height}) scale(1 -1)`, piece),
    group(`translate(${width} ${height}) scale(-1 -1)`, piece),
  ].join('');
}
