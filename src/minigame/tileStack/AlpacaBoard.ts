import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { AlpacaTile } from './AlpacaTile';
import { type Pictures, TILE, type Tile, TileHeap, TilePlace } from './TileHeap';

/** Seconds that a tile needs to the bar, and to vanish there. */
const FLIGHT = 0.25;
/** Between two places of the bar. */
const GAP = 15;
/** Above all layers of the heap. */
const TOP = 100;

/** Shows a `TileHeap`, and takes the tiles that are tapped. */
@RegisterClass('AlpacaBoard')
export class AlpacaBoard extends BaseComponent {
  /** What is copied for each tile. */
  @field tile!: AlpacaTile;
  /** The middle of the heap, and of the first places of the bar and of the row beside it. */
  @field heapPlace!: Node;
  @field barPlace!: Node;
  @field asidePlace!: Node;
  onStep = (): void => {};
  /** The last tile has arrived: the game is won or lost. */
  onEnd = (): void => {};

  heap = new TileHeap([], []);
  private tiles = new Map<Tile, AlpacaTile>();

  begin(rows: ConstructorParameters<typeof TileHeap>[0], pictures: Pictures): void {
    this.unscheduleAll();
    for (const { node } of this.tiles.values()) node.destroy();
    this.heap = new TileHeap(rows, pictures);
    this.tiles = new Map(this.heap.tiles.map(tile => [tile, this.addTile(tile)]));
    this.arrange(0);
  }

  private addTile(tile: Tile): AlpacaTile {
    const node = instantiate(this.tile.node);
    node.active = true;
    this.node.addChild(node);
    const shown = node.getComponent(AlpacaTile)!;
    shown.onTap = () => this.take(tile);
    return shown;
  }

  /** After any change. */
  arrange(seconds = FLIGHT): void {
    for (const [tile, shown] of this.tiles) {
      shown.setPicture(tile.picture);
      shown.setDark(tile.place === TilePlace.Heap && !this.heap.isFree(tile));
      shown.flyTo(this.placeOf(tile), seconds);
      shown.node.zIndex = tile.place === TilePlace.Heap ? tile.z : TOP;
    }
  }

  private placeOf(tile: Tile): PointLike {
    const { heapPlace, barPlace, asidePlace } = this;
    if (tile.place === TilePlace.Heap) return { x: heapPlace.x + tile.x, y: heapPlace.y + tile.y };
    if (tile.place === TilePlace.Aside) return { x: asidePlace.x + tile.column * TILE, y: asidePlace.y };
    return { x: barPlace.x + this.heap.bar.indexOf(tile) * (TILE + GAP), y: barPlace.y };
  }

  private take(tile: Tile): void {
    const { heap } = this;
    if (heap.isWon || heap.isLost || !heap.isFree(tile)) return;
    const gone = heap.take(tile);
    this.arrange();
    this.onStep();
    if (gone.length) this.scheduleOnce(() => this.clear(gone), FLIGHT);
    if (heap.isWon || heap.isLost) this.scheduleOnce(() => this.onEnd(), 2 * FLIGHT);
  }

  private clear(gone: readonly Tile[]): void {
    for (const tile of gone) {
      this.tiles.get(tile)!.vanish(FLIGHT);
      this.tiles.delete(tile);
    }
    this.heap.drop(gone);
    this.arrange();
  }
}
