/*
 * Holds recipes for short sounds: each entry of `effects` is a function that fills a new `Tape`
 * when called. Melodies come from `notes`, which plays one voice at several pitches, and the rest
 * from `mixed`, which lays different sounds over each other. The caller turns the tape into a
 * file, and only then is the volume levelled.
 */
import { bell, breath, drum, noise, pitch, pluck, slide, Tape } from './wave';

type Effect = (shift: number) => Tape;

/** Notes one after the other: [seconds, semitones]. */
function notes(
  seconds: number,
  voice: (hertz: number) => (t: number) => number,
  ...tune: [at: number, semitones: number][]
): Effect {
  return shift => {
    const tape = new Tape(seconds);
    // A note rings to the end of the tape, over those that follow. In `open` the third starts at
    // 0.12 and lasts 0.18 seconds; its 26 semitones give about 988 hertz, and a shift of 2 makes
    // it 1109.
    for (const [at, semitones] of tune) tape.add(at, seconds - at, voice(pitch(semitones + shift)));
    return tape;
  };
}

/**
 * Ignores the shift, as its sounds bring fixed pitches. Volumes count only against each other,
 * because `toWav` scales by the loudest sample.
 */
function mixed(seconds: number, ...sounds: [at: number, volume: number, sound: () => (t: number) => number][]): Effect {
  return () => {
    const tape = new Tape(seconds);
    for (const [at, volume, make] of sounds) {
      // Made anew on every call because `noise` keeps state; a shared one would go on where the
      // last call stopped.
      const sound = make();
      tape.add(at, seconds - at, t => volume * sound(t));
    }
    return tape;
  };
}

/** Short sounds; `shift` moves them by a few semitones, so that siblings differ. */
export const effects = {
  click: notes(0.12, hertz => pluck(hertz, 38), [0, 22]),
  close: notes(0.2, hertz => pluck(hertz, 26), [0, 19], [0.06, 14]),
  open: notes(0.3, hertz => pluck(hertz, 18), [0, 14], [0.06, 19], [0.12, 26]),
  coin: notes(0.5, hertz => bell(hertz, 11), [0, 35], [0.07, 40]),
  reward: notes(1.1, hertz => bell(hertz, 5), [0, 24], [0.09, 28], [0.18, 31], [0.27, 36]),
  levelUp: notes(1.5, hertz => pluck(hertz, 3.5), [0, 12], [0.12, 16], [0.24, 19], [0.36, 24], [0.54, 28]),
  win: notes(
    2.4,
    hertz => pluck(hertz, 2.2),
    [0, 12],
    [0.16, 12],
    [0.32, 12],
    [0.5, 17],
    [0.5, 21],
    [0.9, 19],
    [1.1, 24],
    [1.1, 28],
  ),
  lose: notes(2.2, hertz => breath(hertz, 0.9), [0, 12], [0.45, 8], [0.9, 5], [1.2, 0]),
  error: notes(0.34, hertz => pluck(hertz, 16), [0, 4], [0.12, 3]),
  message: notes(0.6, hertz => bell(hertz, 8), [0, 26], [0.12, 31]),
  hit: mixed(0.3, [0, 1, () => drum(95)], [0, 0.8, () => noise(28, 0.35)]),
  slash: mixed(
    0.34,
    [0, 0.9, () => noise(9, 0.2)],
    [0.02, 0.25, () => slide(2600, 700, 0.3)],
    [0.1, 0.5, () => drum(130, 20)],
  ),
  magic: mixed(
    1,
    [0, 0.5, () => slide(300, 1500, 0.7)],
    [0.1, 0.3, () => bell(1318, 4)],
    [0.25, 0.3, () => bell(1760, 4)],
    [0.4, 0.3, () => bell(2637, 4)],
  ),
  fire: mixed(0.9, [0, 1.2, () => noise(4, 0.8)], [0, 0.6, () => drum(70, 5)], [0.05, 0.3, () => noise(9, 0.3, 7)]),
  death: mixed(0.9, [0, 0.5, () => slide(420, 110, 0.6)], [0.4, 1, () => drum(60, 8)]),
  walk: mixed(0.14, [0, 0.6, () => drum(120, 34)], [0, 0.4, () => noise(50, 0.6)]),
  dice: mixed(
    0.6,
    ...[0, 0.09, 0.2, 0.28, 0.41].map((at): [number, number, () => (t: number) => number] => [
      at,
      0.7,
      () => drum(420 + at * 300, 60),
    ]),
  ),
} satisfies Record<string, Effect>;

export type EffectName = keyof typeof effects;
