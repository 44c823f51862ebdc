import { wavesOf } from './rhythmWaves';

/** How a note was met. */
export enum Judgement {
  Hit = 0,
  Good = 1,
  Miss = 2,
}

const points = { [Judgement.Hit]: 1, [Judgement.Good]: 2, [Judgement.Miss]: 0 };

/** Units that a note may be away from the line to be a hit; twice as far it is still good. */
const REACH = 13;
/** Behind it a note is missed. */
export const MISSED = 2 * REACH;

/** Seconds from one note to the next, and what comes on top before a new wave. */
const BEAT = 0.75;
const PAUSE = 0.45;

/** One game: which notes come when, and what the player has made of them. */
export class RhythmGameModel {
  score = 0;
  /** Notes met one behind the other. */
  combo = 0;
  private lastIndex?: number;
  /** Of each note, the seconds since the one before. */
  readonly delays: readonly number[];

  constructor(
    readonly noteCount: number,
    groupCount: number,
    speed: number,
  ) {
    const waves = wavesOf(noteCount, groupCount);
    this.delays = waves.flatMap((size, wave) =>
      Array.from({ length: size }, (_, i) => (wave > 0 && i === 0 ? BEAT + PAUSE / speed : BEAT)),
    );
  }

  /** Points to pass the layer. */
  get target(): number {
    return this.noteCount / 2;
  }

  get isPassed(): boolean {
    return this.score >= this.target;
  }

  /** Of a tap on the right button, `distance` from the line. */
  static judge(distance: number): Judgement {
    if (distance <= REACH) return Judgement.Hit;
    return distance <= MISSED ? Judgement.Good : Judgement.Miss;
  }

  /** Each note counts once. */
  count(index: number, judgement: Judgement): void {
    this.score += points[judgement];
    const goesOn = this.lastIndex === undefined || index === this.lastIndex + 1;
    this.combo = goesOn && judgement !== Judgement.Miss ? this.combo + 1 : 0;
    this.lastIndex = index;
  }
}
