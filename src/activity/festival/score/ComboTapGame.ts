import { Judgement, RhythmGameModel } from '../../../minigame/voidTower/RhythmGameModel';
import type { NotePoints, WaveSizes } from './comboTap';

/** Seconds from one note to the next, in a wave and between two. */
const BEAT = 0.75;
const PAUSE = 1.2;

const places = { [Judgement.Miss]: 0, [Judgement.Good]: 1, [Judgement.Hit]: 2 } as const;

/** A game whose waves and points the festival names. All its notes come, however good the player is. */
export class ComboTapGame extends RhythmGameModel {
  override readonly delays: readonly number[];
  private judged = 0;

  constructor(
    waves: WaveSizes,
    private readonly points: NotePoints,
  ) {
    super(0, 0, 1);
    this.delays = waves.flatMap((size, wave) =>
      Array.from({ length: size }, (_, i) => (wave > 0 && i === 0 ? PAUSE : BEAT)),
    );
  }

  override get isPassed(): boolean {
    return false;
  }

  /** Nothing can change its score any more. */
  get isOver(): boolean {
    return this.judged === this.delays.length;
  }

  override count(index: number, judgement: Judgement): void {
    const { score } = this;
    super.count(index, judgement);
    this.score = score + this.points[places[judgement]];
    this.judged++;
  }
}
