import { MathHelper } from '../../core/math/MathHelper';
import { RandomUtil } from '../../core/math/RandomUtil';

/** Width and height. */
export const TILE = 80;
/** Tiles in the bar that end the game. */
export const BAR = 7;
/** So many with one picture vanish, and so many are moved out at once. */
const TRIPLE = 3;

export enum TilePlace {
  Heap = 0,
  Bar = 1,
  /** Moved out of the bar, into a row of its own. */
  Aside = 2,
  Gone = 3,
}

export interface Tile {
  /** Of its middle. */
  readonly x: number;
  readonly y: number;
  /** Higher ones cover lower ones. */
  readonly z: number;
  picture: string;
  place: TilePlace;
  /** In the row of those that were moved out. */
  column: number;
  /** Where it was before the bar, and when it came there. */
  origin: TilePlace;
  takenAt: number;
}

type TileRow = Pick<Tile, 'x' | 'y' | 'z'>;
/** Pictures, and how many tiles have each. */
export type Pictures = readonly (readonly [picture: string, count: number])[];

const covers = (above: Tile, below: Tile) =>
  above.z > below.z && Math.abs(above.x - below.x) < TILE && Math.abs(above.y - below.y) < TILE;

/** A heap of tiles, and the bar that they go to. Three with the same picture vanish there. */
export class TileHeap {
  readonly tiles: readonly Tile[];
  /** In their order. Those that are gone stay until `drop`, so that one can see them go. */
  bar: readonly Tile[] = [];
  private taken = 0;

  constructor(rows: readonly TileRow[], pictures: Pictures) {
    this.tiles = rows.map(({ x, y, z }) => {
      return { x, y, z, picture: '', place: TilePlace.Heap, column: 0, origin: TilePlace.Heap, takenAt: 0 };
    });
    deal(this.tiles, pictures);
  }

  private at(place: TilePlace): readonly Tile[] {
    return this.tiles.filter(tile => tile.place === place);
  }

  private get held(): readonly Tile[] {
    return this.bar.filter(({ place }) => place === TilePlace.Bar);
  }

  get hasBegun(): boolean {
    return this.taken > 0;
  }

  get isLost(): boolean {
    return this.held.length >= BAR;
  }

  /** Some may be left in the bar. */
  get isWon(): boolean {
    return !this.isLost && this.tiles.every(({ place }) => place === TilePlace.Bar || place === TilePlace.Gone);
  }

  isFree(tile: Tile): boolean {
    if (tile.place === TilePlace.Heap) return !this.at(TilePlace.Heap).some(other => covers(other, tile));
    return tile.place === TilePlace.Aside;
  }

  /** It goes beside those with the same picture. Gives the three that are gone now, or none. */
  take(tile: Tile): readonly Tile[] {
    const isAlike = ({ place, picture }: Tile) => place === TilePlace.Bar && picture === tile.picture;
    const last = this.bar.findLastIndex(isAlike);
    this.bar = this.bar.toSpliced(last < 0 ? this.bar.length : last + 1, 0, tile);
    Object.assign(tile, { origin: tile.place, place: TilePlace.Bar, takenAt: ++this.taken });
    const alike = this.bar.filter(isAlike);
    if (alike.length < TRIPLE) return [];
    for (const each of alike) each.place = TilePlace.Gone;
    return alike;
  }

  drop(gone: readonly Tile[]): void {
    this.bar = this.bar.filter(tile => !gone.includes(tile));
  }

  // ---------------------------------------------------------------- props: false when there is nothing to do

  /** The first three of the bar can be taken again at any time. */
  moveOut(): boolean {
    const first = this.held.slice(0, TRIPLE);
    first.forEach((tile, column) => {
      Object.assign(tile, { place: TilePlace.Aside, column });
    });
    this.drop(first);
    return first.length > 0;
  }

  /** The last tile goes back to where it came from. */
  recall(): boolean {
    const [last] = this.held.toSorted((a, b) => b.takenAt - a.takenAt);
    if (!last) return false;
    last.place = last.origin;
    this.drop([last]);
    return true;
  }

  /** Those in the heap change their pictures. */
  shuffle(): boolean {
    const tiles = this.at(TilePlace.Heap);
    const pictures = tiles.map(({ picture }) => picture);
    MathHelper.shuffle(pictures);
    tiles.forEach((tile, i) => {
      tile.picture = pictures[i]!;
    });
    return tiles.length > 0;
  }
}

/**
 * Takes the heap apart in some order, and three by three gives the same picture: so there is always a way to win. What is
 * left of a picture whose number can't be divided by three comes last.
 */
function deal(tiles: readonly Tile[], pictures: Pictures): void {
  const triples = pictures.flatMap(([picture, count]) => Array<string>(Math.floor(count / TRIPLE)).fill(picture));
  const rest = pictures.flatMap(([picture, count]) => Array<string>(count % TRIPLE).fill(picture));
  MathHelper.shuffle(triples);
  const order = [...triples.flatMap(picture => [picture, picture, picture]), ...rest];
  let left = tiles;
  for (let i = 0; left.length; i++) {
    const free = left.filter(tile => !left.some(other => covers(other, tile)));
    const next = RandomUtil.pick(free)!;
    next.picture = order[i % order.length]!;
    left = left.filter(tile => tile !== next);
  }
}
