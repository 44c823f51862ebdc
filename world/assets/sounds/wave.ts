const sampleRate = 22050;

/** Samples from -1 to 1 that tones are added to. `loop` lets what rings past the end begin again at the start. */
export class Tape {
  readonly samples: Float32Array;

  constructor(
    readonly seconds: number,
    private readonly loop = false,
  ) {
    this.samples = new Float32Array(Math.round(seconds * sampleRate));
  }

  /** Adds `sound(t)` for `length` seconds from `start`; t counts from the start of the tone. */
  add(start: number, length: number, sound: (t: number) => number): void {
    const first = Math.round(start * sampleRate);
    const count = Math.round(length * sampleRate);
    for (let i = 0; i < count; i++) {
      let at = first + i;
      if (at >= this.samples.length) {
        if (!this.loop) return;
        at %= this.samples.length;
      }
      this.samples[at]! += sound(i / sampleRate);
    }
  }

  /** A 16-bit mono WAV file, its loudest sample at `peak`. */
  toWav(peak = 0.8): Buffer {
    const loudest = this.samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
    const gain = (32767 * peak) / loudest;
    const wav = Buffer.alloc(44 + this.samples.length * 2);
    wav.write('RIFF', 0);
    wav.writeUInt32LE(wav.length - 8, 4);
    wav.write('WAVEfmt ', 8);
    wav.writeUInt32LE(16, 16);
    wav.writeUInt16LE(1, 20); // plain samples
    wav.writeUInt16LE(1, 22); // one channel
    wav.writeUInt32LE(sampleRate, 24);
    wav.writeUInt32LE(sampleRate * 2, 28);
    wav.writeUInt16LE(2, 32);
    wav.writeUInt16LE(16, 34);
    wav.write('data', 36);
    wav.writeUInt32LE(this.samples.length * 2, 40);
    this.samples.forEach((sample, i) => {
      wav.writeInt16LE(Math.round(sample * gain), 44 + i * 2);
    });
    return wav;
  }
}

const turn = 2 * Math.PI;

/** Semitones above the A below middle C, in hertz. */
export const pitch = (semitones: number) => 220 * 2 ** (semitones / 12);

/** A plucked string. */
export const pluck =
  (hertz: number, ring = 4) =>
  (t: number) =>
    Math.min(1, t * 400) *
    (Math.exp(-ring * t) * Math.sin(turn * hertz * t) +
      0.45 * Math.exp(-ring * 1.8 * t) * Math.sin(turn * hertz * 2.001 * t) +
      0.2 * Math.exp(-ring * 3 * t) * Math.sin(turn * hertz * 3.003 * t));

/** A small bell: its overtones are not in tune. */
export const bell =
  (hertz: number, ring = 5) =>
  (t: number) =>
    Math.min(1, t * 900) *
    (Math.exp(-ring * t) * Math.sin(turn * hertz * t) +
      0.5 * Math.exp(-ring * 1.6 * t) * Math.sin(turn * hertz * 2.76 * t) +
      0.25 * Math.exp(-ring * 2.6 * t) * Math.sin(turn * hertz * 5.4 * t));

/** A soft flute that swells and fades over `length` seconds. */
export const breath = (hertz: number, length: number) => (t: number) =>
  Math.max(0, Math.sin((Math.PI * Math.min(t, length)) / length)) ** 1.2 *
  (Math.sin(turn * hertz * t + 0.3 * Math.sin(turn * 5 * t)) + 0.25 * Math.sin(turn * hertz * 2 * t));

/** A drum: a tone that drops as it dies. */
export const drum =
  (hertz: number, ring = 14) =>
  (t: number) =>
    Math.exp(-ring * t) * Math.sin(turn * (hertz * t + (hertz * 0.9 * (1 - Math.exp(-30 * t))) / 30));

/** Hiss that dies away; `dark` from 0 (bright) towards 1 (dull). */
export function noise(ring: number, dark = 0.5, seed = 1): (t: number) => number {
  let state = seed;
  let low = 0;
  return t => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    low += (1 - dark) * (state / 2147483648 - low);
    return Math.exp(-ring * t) * low;
  };
}

/** A tone that slides from one pitch to another over `length` seconds. */
export const slide = (from: number, to: number, length: number) => (t: number) => {
  const way = Math.min(1, t / length);
  return (
    Math.max(0, Math.sin(Math.PI * way)) ** 0.6 *
    Math.sin(turn * length * from * ((to / from) ** way - 1) * (1 / Math.log(to / from)))
  );
};
