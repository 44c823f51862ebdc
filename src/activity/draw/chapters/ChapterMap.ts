/*
 * Draws the floors around the player as a grid of cells and plays each step on it. A step runs
 * through callbacks: enter plays the effect and moves the marker, then follow slides the whole
 * root so that the new place comes to the middle. That shift is only passing: the next show puts
 * the root back home and draws the cells anew from the data.
 */
import { TouchEventType } from '../../../core/events/TouchEventType';
import type { PointLike } from '../../../engine/math';
import { stopTweens, tween } from '../../../engine/tween';
import type { NodeOwner } from '../../../ui/view/NodeOwner';
import { NodePanel } from '../../../ui/view/NodePanel';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ChapterMapCell } from './ChapterMapCell';
import type { ChapterLook } from './chapterLooks';
import type { ChapterData } from './chapters';
import { isNearEnd, type MapPlace, placesOf, ROWS, SIDE } from './mapPlaces';

/** Beside what lies there. */
const ASIDE = 34;
/** From the player on, so many floors are clear. */
const CLEAR = 2;

/** The floors around the player. Each step moves them, until the player is in the middle again. */
export class ChapterMap extends NodePanel {
  private readonly grid = this.c('places', BoardGrid);
  private readonly marker = this.c('marker', GameSprite);
  private readonly clouds = [0, 1, 2, 3].map(i => this.g(`cloud${i}`));
  private readonly step = this.c('step', SpinePlayer);
  private readonly unpack = this.c('unpack', SpinePlayer);
  private readonly doubled = this.c('doubled', SpinePlayer);
  private cells: readonly ChapterMapCell[] = [];
  private look!: ChapterLook;
  private home: PointLike = { x: 0, y: 0 };

  protected override onInit(): void {
    this.cells = this.grid.cellsAs(ChapterMapCell);
    const { x, y } = this.root!;
    this.home = { x, y };
  }

  /** For the view's `onShow`. */
  listenTo(view: NodeOwner, onTap: (place: MapPlace) => void): void {
    for (const cell of this.cells) {
      // The place is read at the tap, because show gives the cells new places. A cell without one
      // is inactive, hence the assertion.
      view.listen(cell.getComponent(ScaleButton)!, TouchEventType.Click, () => onTap(cell.place!));
    }
  }

  show(data: ChapterData, floors: number, look: ChapterLook): void {
    // The root has to be home again before new places are drawn, or they would appear shifted by
    // the last step.
    this.rest();
    this.look = look;
    const places = placesOf(data, floors);
    // Positions count from 1 and cells from 0, hence i + 1 below. With SIDE = 1, the left place of
    // the top row has position 0 * 3 - 1 + 1 + 1 = 1 and so belongs to cell 0. Cells that find no
    // place hide.
    const shown = new Map(places.map(place => [posOf(place), place]));
    this.cells.forEach((cell, i) => {
      cell.show(shown.get(i + 1), look);
    });
    const here = places.find(({ isHere }) => isHere);
    this.marker.node.active = here !== undefined;
    if (!here) return;
    this.marker.source = look.marker;
    this.stand(here);
    for (const { node, place } of this.cells) {
      // One row ahead is still opaque; two rows ahead give 255 - 45 = 210, and three give 165.
      // Rows behind the player have negative values and stay opaque.
      const ahead = place ? place.row - here.row : 0;
      node.opacity = ahead < CLEAR ? 255 : 255 - 45 * (ahead - 1);
    }
    // Relies on placesOf putting a place of the highest row last.
    const top = places.at(-1)!.row;
    this.clouds.forEach((cloud, i) => {
      // The first cloud lies two rows ahead and each further one a row higher; those above the top
      // row are hidden.
      const row = here.row + CLEAR + i;
      cloud.active = row <= top;
      cloud.y = this.pointOf({ row, side: 0 }).y + 30; // the arrow below it stays clear
    });
  }

  private stand(place: MapPlace): void {
    const { x, y } = this.pointOf(place);
    // Where something lies, the marker steps to the left, while the cell moves its things to the
    // right by the same 34.
    this.marker.node.setPosition(place.piece ? x - ASIDE : x, y + 44);
  }

  private leaveFor(place: MapPlace): void {
    const left = this.cells.find(cell => cell.place?.isHere);
    // The old cell gives up isHere before the new one takes it, so that the search above finds one
    // player. Both get copies, which leaves the given places unchanged.
    left?.show({ ...left.place!, isHere: false }, this.look);
    this.cells[posOf(place) - 1]!.show({ ...place, isHere: true, canWalk: false }, this.look);
    this.stand(place);
  }

  /** Calls back when the player stands there. */
  enter(place: MapPlace, { isGift, isDoubled }: { isGift: boolean; isDoubled: boolean }, onEntered: () => void): void {
    const { x, y } = this.pointOf(place);
    // The marker moves only when the first effect has ended, and the doubled effect, if any, still
    // comes before onEntered.
    playAt(isGift ? this.unpack : this.step, { x, y: y + 50 }, () => {
      this.leaveFor(place);
      if (isDoubled) playAt(this.doubled, { x: 0, y: y + 250 }, onEntered);
      else onEntered();
    });
  }

  /** The middle of a place, seen from the map. */
  private pointOf(place: Pick<MapPlace, 'row' | 'side'>): PointLike {
    const { x, y } = this.grid.pointOf(posOf(place));
    // The grid's points are relative to its own node, so the offset of that node is added.
    return { x: x + this.grid.node.x, y: y + this.grid.node.y };
  }

  /** Where the player stands, on the screen. */
  get herePoint(): PointLike {
    return this.marker.node.toWorld();
  }

  /** After a step from `layer` to that place. Near the end only the columns move. */
  follow(place: MapPlace, layer: number, floors: number, onArrived: () => void): void {
    const { x, y } = this.home;
    const { x: stepX, y: stepY } = this.grid.step;
    const isStill = isNearEnd(layer, floors);
    // The root moves against the step: with columns 100 apart, a place at side 1 shifts it by
    // -100.
    tween(this.root!)
      .to(0.5, { x: x - place.side * stepX, y: isStill ? y : y - stepY })
      .call(onArrived)
      .start();
  }

  rest(): void {
    // Listeners go before the effects are hidden, so that a step cut short does not report its end
    // later.
    for (const effect of [this.step, this.unpack, this.doubled]) {
      effect.setCompletionListener(undefined);
      effect.node.active = false;
    }
    stopTweens(this.root!);
    this.root!.setPosition(this.home.x, this.home.y);
  }
}

function playAt(effect: SpinePlayer, { x, y }: PointLike, onEnd: () => void): void {
  effect.node.setPosition(x, y);
  effect.node.active = true;
  effect.playOnce('idle', () => {
    // Hidden before onEnd runs, because the callback may start the next effect.
    effect.node.active = false;
    onEnd();
  });
}

/** In the grid, which counts from the upper left. */
const posOf = ({ row, side }: Pick<MapPlace, 'row' | 'side'>): number =>
  (ROWS - 1 - row) * (2 * SIDE + 1) + side + SIDE + 1;
