/** How a value leaves a key on its way to the next one. */
type Ease = 'smooth' | 'in' | 'out' | 'spring' | 'line' | 'hold';
export type Key = [seconds: number, value: number, ease?: Ease];

/** `x`, `y` move, `turn` rotates counter-clockwise in degrees, `wide` and `tall` stretch, `alpha` fades a slot. */
type Channel = 'x' | 'y' | 'turn' | 'wide' | 'tall' | 'alpha';

export interface Motion {
  /** `bone.channel`, or `slot.alpha`, to its keys. All values are added to the pose at rest (`wide`, `tall`: multiplied). */
  tracks: Record<`${string}.${Channel}`, Key[]>;
  /** Key events and their seconds. */
  events?: Record<string, number>;
}

/** Control points as shares of the time and of the way. */
const curves: Record<Exclude<Ease, 'line' | 'hold'>, [number, number, number, number]> = {
  smooth: [0.4, 0, 0.6, 1],
  in: [0.5, 0, 0.9, 0.6],
  out: [0.1, 0.6, 0.5, 1],
  spring: [0.2, 0.9, 0.45, 1.35],
};

const timelines: Record<Exclude<Channel, 'alpha'>, string> = {
  x: 'translatex',
  y: 'translatey',
  turn: 'rotate',
  wide: 'scalex',
  tall: 'scaley',
};

const thousandths = (value: number) => Math.round(value * 1000) / 1000;

function toKeys(keys: Key[]): object[] {
  return keys.map(([time, value, ease = 'smooth'], i) => {
    const next = keys[i + 1];
    time = thousandths(time);
    value = thousandths(value);
    if (!next || ease === 'line' || next[1] === value) return { time, value };
    if (ease === 'hold') return { time, value, curve: 'stepped' };
    const [x1, y1, x2, y2] = curves[ease];
    const [span, way] = [next[0] - time, next[1] - value];
    return {
      time,
      value,
      curve: [time + span * x1, value + way * y1, time + span * x2, value + way * y2].map(thousandths),
    };
  });
}

/** The motion as an animation of the skeleton file. */
export function toAnimation({ tracks, events }: Motion): object {
  const bones: Record<string, Record<string, object[]>> = {};
  const slots: Record<string, Record<string, object[]>> = {};
  for (const [name, keys] of Object.entries(tracks)) {
    const dot = name.lastIndexOf('.');
    const [target, channel] = [name.slice(0, dot), name.slice(dot + 1) as Channel];
    if (channel === 'alpha') slots[target] = { alpha: toKeys(keys) };
    else (bones[target] ??= {})[timelines[channel]] = toKeys(keys);
  }
  const marks = Object.entries(events ?? {}).map(([name, time]) => ({ name, time }));
  return {
    ...(Object.keys(slots).length && { slots }),
    bones,
    ...(marks.length && { events: marks.sort((a, b) => a.time - b.time) }),
  };
}
