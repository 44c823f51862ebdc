import { RegisterClass } from '../../core/base/RegisterClass';
import { RandomUtil } from '../../core/math/RandomUtil';
import type { PointLike } from '../../engine/math';
import type { TileMatchPiece } from './TileMatchPiece';

/** Columns and rows. */
export const SIDE = 5;
export const CELL = 111;
/** The outer kinds come half as often. */
const draws = [0, 1, 1, 2, 2, 3];
/** In the first filling each column begins so much higher than the one before. */
const STAGGER = 10;

/** Shows the pieces. */
interface TileMatchHost {
  addPiece(kind: number, from: PointLike): TileMatchPiece;
  removePiece(piece: TileMatchPiece): void;
  /** They have flown off, and the board is filled again. */
  onRemoved(count: number, points: number): void;
}

/** The middle of a cell, from the middle of the board's lower edge. Rows count from below. */
export const placeOf = (column: number, row: number): PointLike => ({
  x: (column - (SIDE - 1) / 2) * CELL,
  y: (row + 0.5) * CELL,
});

/** The larger the group, the more each of its pieces is worth. */
export const pointsFor = (count: number, base: number): number =>
  count * base * (count >= 10 ? 4 : count >= 7 ? 3 : count >= 4 ? 2 : 1);

/**
 * What happens on the board of the match puzzle. A tap takes a piece away, with all others of its kind that are joined to
 * it; what lies above falls down, and new pieces follow.
 */
@RegisterClass('TileMatchModule')
export class TileMatchModule {
  /** From the bottom up. */
  private columns: TileMatchPiece[][] = [];
  private leaving: readonly TileMatchPiece[] = [];
  private baseScore = 0;
  private score = 0;
  private unlocked = false;

  constructor(private readonly host: TileMatchHost) {}

  getScore(): number {
    return this.score;
  }

  /** From a tap until all has come to rest again, no other tap counts. */
  isUnlocked(): boolean {
    return this.unlocked;
  }

  beginRound(baseScore: number): void {
    this.resetRound();
    this.baseScore = baseScore;
    this.unlocked = true;
    this.columns = Array.from({ length: SIDE }, () => []);
    this.fill(STAGGER);
  }

  resetRound(): void {
    for (const piece of this.columns.flat()) this.host.removePiece(piece);
    this.columns = [];
    this.leaving = [];
    this.score = 0;
    this.unlocked = false;
  }

  /** Nothing where no piece rests. */
  getGroupAt(column: number, row: number): readonly TileMatchPiece[] {
    const first = this.columns[column]?.[row];
    const group = new Set<TileMatchPiece>();
    const search = (x: number, y: number) => {
      const piece = this.columns[x]?.[y];
      if (!piece?.isResting || piece.kind !== first!.kind || group.has(piece)) return;
      group.add(piece);
      search(x, y + 1);
      search(x + 1, y);
      search(x, y - 1);
      search(x - 1, y);
    };
    search(column, row);
    return [...group];
  }

  tapCell(column: number, row: number): void {
    const group = this.unlocked ? this.getGroupAt(column, row) : [];
    if (!group.length) return;
    this.leaving = group;
    this.lock(true);
    // They start together and take the same time.
    for (const piece of group) piece.flyAway(piece === group.at(-1) ? this.onGone : undefined);
  }

  private readonly onGone = (): void => {
    const { leaving } = this;
    this.leaving = [];
    this.columns = this.columns.map(column => column.filter(piece => !leaving.includes(piece)));
    for (const piece of leaving) this.host.removePiece(piece);
    this.fill();
    const points = pointsFor(leaving.length, this.baseScore);
    this.score += points;
    this.host.onRemoved(leaving.length, points);
  };

  /** Pieces fall to where they belong, and new ones from above the board into what is still empty. */
  private fill(stagger = 0): void {
    this.columns.forEach((column, x) => {
      for (let row = SIDE, missing = SIDE - column.length; missing > 0; missing--, row++) {
        const from = placeOf(x, row);
        column.push(this.host.addPiece(RandomUtil.pick(draws)!, { x: from.x, y: from.y + x * stagger }));
      }
      for (const [row, piece] of column.entries()) piece.fallTo(placeOf(x, row), this.onLanded);
    });
    this.lock(!this.unlocked);
  }

  private readonly onLanded = (): void => {
    const isSettled = !this.leaving.length && this.columns.every(column => column.every(piece => piece.isResting));
    if (isSettled) this.lock(false);
  };

  private lock(isLocked: boolean): void {
    this.unlocked = !isLocked;
    for (const piece of this.columns.flat()) piece.isGrey = isLocked && !this.leaving.includes(piece);
  }
}
