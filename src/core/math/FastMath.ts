const sines: number[] = [];
const cosines: number[] = [];
for (let degree = 0; degree < 360; degree++) {
  sines.push(Math.sin((degree * Math.PI) / 180));
  cosines.push(Math.cos((degree * Math.PI) / 180));
}
// At the quarters the computed values miss 0 by a hair.
for (const [degree, sine, cosine] of [
  [90, 1, 0],
  [180, 0, -1],
  [270, -1, 0],
] as const) {
  sines[degree] = sine;
  cosines[degree] = cosine;
}

/** Sine and cosine of degrees from a table; between whole degrees a straight line. */
export class FastMath {
  static sinInt(degree: number): number {
    return sines[wrap(degree)]!;
  }

  static cosInt(degree: number): number {
    return cosines[wrap(degree)]!;
  }

  static sin(degrees: number): number {
    return between(sines, degrees);
  }

  static cos(degrees: number): number {
    return between(cosines, degrees);
  }

  static isNumber(value: unknown): value is number {
    return typeof value === 'number' && !Number.isNaN(value);
  }

  /** 32 bits, with a sign. */
  static hashString(text: string): number {
    let hash = 0;
    for (let i = 0; i < text.length; i++) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) | 0;
    return hash;
  }
}

const wrap = (degree: number) => ((degree % 360) + 360) % 360;

function between(table: readonly number[], degrees: number): number {
  const floor = Math.floor(degrees);
  const part = degrees - floor;
  return part * table[wrap(floor + 1)]! + (1 - part) * table[wrap(floor)]!;
}
