/*
 * Composes a loop from a mood and a seed, straight onto one tape that wraps at its end. Bass and
 * tune choose steps of a five-tone scale, which `tone` turns into hertz, and some moods add drums.
 * All random choices draw in turn from one `Chance`, so an added or moved draw changes the tune of
 * existing seeds.
 */
import { Chance } from '../chance';
import { bell, breath, drum, noise, pitch, pluck, Tape } from './wave';

interface Mood {
  /** Seconds of a beat; a loop has 16 of them. */
  beat: number;
  /** Semitones of the key. */
  key: number;
  scale: number[];
  drums?: boolean;
  /** How often a beat has a note. */
  busy: number;
}

const major = [0, 2, 4, 7, 9];
const minor = [0, 3, 5, 7, 10];

const musicMoods = {
  calm: { beat: 0.72, key: 3, scale: major, busy: 0.62 },
  bright: { beat: 0.52, key: 5, scale: major, busy: 0.8 },
  battle: { beat: 0.5, key: 0, scale: minor, drums: true, busy: 0.85 },
  dark: { beat: 0.8, key: -2, scale: minor, busy: 0.5 },
} satisfies Record<string, Mood>;

export type MusicMood = keyof typeof musicMoods;

/** Sixteen beats that close into a loop: low strings, a plucked tune on five tones, a flute above. */
export function music(name: MusicMood, seed: string): Tape {
  const { beat, key, scale, drums, busy }: Mood = musicMoods[name];
  const chance = new Chance(seed);
  const tape = new Tape(beat * 16, true);
  // Steps beyond the scale move by octaves, and the double remainder keeps the index positive. In
  // `calm`, step 7 is 3 + 4 + 12 = 19 semitones and step -2 is 3 + 7 - 12 = -2.
  const tone = (step: number) => pitch(key + scale[((step % 5) + 5) % 5]! + 12 * Math.floor(step / 5));
  const bass = [0, 3, 4, chance.pick([2, 3, 1])].map(step => step - 5);
  bass.forEach((step, bar) => {
    const start = bar * 4 * beat;
    // Longer than its bar of 4 beats, so that chords overlap; the last reaches beat 16.6 and fades
    // out over the start of the loop.
    const low = breath(tone(step), 4.6 * beat);
    const fifth = breath(tone(step + 3), 4.6 * beat);
    tape.add(start, 4.6 * beat, t => 0.2 * low(t) + 0.12 * fifth(t));
    for (const at of [0, 2]) {
      const string = pluck(tone(step), 1.6);
      tape.add(start + at * beat, 2.5, t => 0.3 * string(t));
    }
  });
  let step = 5;
  for (let half = 0; half < 32; half++) {
    // The first half beat of a bar always sounds.
    if (half % 8 && chance.next() > (half % 2 ? busy * 0.55 : busy)) continue;
    step = Math.max(2, Math.min(11, step + chance.pick([-2, -1, -1, 0, 1, 1, 2])));
    const string = pluck(tone(half === 31 ? 5 : step), 2.6);
    tape.add(half * 0.5 * beat, 2, t => 0.34 * string(t));
    if (half % 8 === 4) {
      const high = bell(tone(step + 5), 3);
      tape.add(half * 0.5 * beat, 2, t => 0.07 * high(t));
    }
  }
  if (drums) {
    for (let half = 0; half < 32; half++) {
      if (half % 4 === 0 || half % 8 === 3) tape.add(half * 0.5 * beat, 0.5, drum(72, 9));
      if (half % 4 === 2) {
        const rattle = noise(26, 0.3, half);
        tape.add(half * 0.5 * beat, 0.25, t => 0.35 * rattle(t));
      }
    }
  }
  return tape;
}
