/** From 0 to 1, over a time that goes from 0 to 1. */
export type Easing = (time: number) => number;

type Ease = 'In' | 'Out' | 'InOut';

/**
 * The three forms of a curve that is given for its slow beginning.
 * `half` is used for each half of the last form, where it differs.
 */
function curve<Name extends string>(name: Name, begin: Easing, half = begin): Record<`${Name}${Ease}`, Easing> {
  // Out is In turned about the middle: for quad at 0.25 it gives 1 - 0.75², or 0.4375. InOut
  // squeezes both into half the time and height, and they meet at 0.5.
  return {
    [`${name}In`]: exactEnds(begin),
    [`${name}Out`]: exactEnds(time => 1 - begin(1 - time)),
    [`${name}InOut`]: exactEnds(time => (time < 0.5 ? half(2 * time) / 2 : 1 - half(2 - 2 * time) / 2)),
  } as Record<`${Name}${Ease}`, Easing>;
}

/**
 * Some formulas miss their ends: expo gives 2 ** -10 at 0, not 0. Times outside the range are held
 * at the ends too.
 */
const exactEnds =
  (easing: Easing): Easing =>
  time =>
    time <= 0 ? 0 : time >= 1 ? 1 : easing(time);

const power =
  (exponent: number): Easing =>
  time =>
    time ** exponent;

/**
 * Below zero until time reaches overshoot / (overshoot + 1), about 0.63 for 1.70158.
 */
const back =
  (overshoot: number): Easing =>
  time =>
    time * time * ((overshoot + 1) * time - overshoot);

const elastic =
  (period: number): Easing =>
  time =>
    -(2 ** (10 * (time - 1))) * Math.sin(((time - 1 - period / 4) * 2 * Math.PI) / period);

/**
 * Runs backwards in time, because `curve` wants the slow beginning. The arcs touch 0 where they
 * meet and peak at 1/64, 1/16, 1/4 and 1; at 0.5 the second gives 0.234375.
 */
function bounce(time: number): number {
  const left = 1 - time;
  const height = (middle: number, floor: number) => 1 - (7.5625 * (left - middle) ** 2 + floor);
  if (left < 1 / 2.75) return height(0, 0);
  if (left < 2 / 2.75) return height(1.5 / 2.75, 0.75);
  if (left < 2.5 / 2.75) return height(2.25 / 2.75, 0.9375);
  return height(2.625 / 2.75, 0.984375);
}

/**
 * Must stay below the helper constants, as `curve` calls `exactEnds` while the module loads.
 */
export const easings = {
  linear: ((time: number) => time) as Easing,
  ...curve('sine', time => 1 - Math.cos((time * Math.PI) / 2)),
  ...curve('quad', power(2)),
  ...curve('cubic', power(3)),
  ...curve('quart', power(4)),
  ...curve('quint', power(5)),
  ...curve('expo', time => 2 ** (10 * (time - 1))),
  ...curve('circ', time => 1 - Math.sqrt(1 - time * time)),
  ...curve('elastic', elastic(0.3), elastic(0.45)),
  ...curve('back', back(1.70158), back(1.70158 * 1.525)),
  ...curve('bounce', bounce),
};

export type EasingName = keyof typeof easings;
