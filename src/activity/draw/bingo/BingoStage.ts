import { ResPath } from '../../../core/res/ResPath';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { NodePanel } from '../../../ui/view/NodePanel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { EffectLayer } from '../../view/EffectLayer';
import type { BingoCell, BingoLine } from './bingoBoard';
import type { BingoLook } from './bingoLooks';
import type { CultivateGridCell } from './CultivateGridCell';

/** From one cell to the next. */
export const STEP = [112, 100] as const;
/** Cells in a row for which there is room; others are drawn larger or smaller. */
export const ROOM = 6;

/** Seconds from one cell to the next: for the wave of ten draws, and for who runs. */
const WAVE = 0.15;
const PACE = 0.2;
const FLIGHT = 0.8;
/** How high it leaps. */
const LEAP = 33;
const SMALL = 0.42;

export interface BingoHit {
  cell: number;
  /** For the first time. */
  isNew: boolean;
}

/** The board, and what happens on it after a draw. */
export class BingoStage extends NodePanel {
  private readonly board = this.c('cells', LayoutListView<CultivateGridCell>);
  private readonly lights = this.c('lights', EffectLayer);
  private readonly figures = this.c('figures', EffectLayer);
  private readonly wave = this.c('wave', SpinePlayer);
  private look!: BingoLook;
  /** Carries what is to come a little later. */
  private readonly later = {};

  show(cells: readonly BingoCell[], look: BingoLook): void {
    this.look = look;
    this.board.items = cells.map(cell => ({ ...cell, look }));
    const { side } = this;
    this.board.node.width = side * STEP[0];
    this.root!.setScale(ROOM / side);
  }

  private get side(): number {
    return Math.sqrt(this.board.items.length);
  }

  private pointOf(cell: number, height = 0): PointLike {
    const { side } = this;
    const middle = (side - 1) / 2;
    return { x: ((cell % side) - middle) * STEP[0], y: (middle - Math.floor(cell / side)) * STEP[1] + height };
  }

  // ---------------------------------------------------------------- what is hit

  /** Ten draws strike as a wave from the upper left. The lines through a cell come later. */
  hit(hits: readonly BingoHit[], cells: readonly BingoCell[], isTen: boolean, onEnd: () => void): void {
    let left = hits.length + Number(isTen);
    const end = () => {
      if (!--left) onEnd();
    };
    const strike = ({ cell, isNew }: BingoHit) => {
      const [first, again] = this.look.hits;
      this.light(cell, isNew ? first : again, () => {
        this.showCell(cell, { ...cells[cell]!, ways: this.board.items[cell]!.ways });
        end();
      });
    };
    if (isTen) this.playWave(hits, strike, end);
    else if (left) hits.forEach(strike);
    else onEnd();
  }

  private playWave(hits: readonly BingoHit[], strike: (hit: BingoHit) => void, onEnd: () => void): void {
    let isWaiting = true;
    const begin = () => {
      if (!isWaiting) return;
      isWaiting = false;
      for (const hit of hits) {
        const [row, column] = [Math.floor(hit.cell / this.side), hit.cell % this.side];
        this.after(WAVE * (row + column - 1), () => strike(hit));
      }
    };
    this.wave.node.active = true;
    this.wave.setKeyEventListener(begin);
    this.after(1, begin); // not every animation says when
    this.wave.playOnce('idle', () => {
      this.wave.node.active = false;
      begin();
      onEnd();
    });
  }

  private after(seconds: number, run: () => void): void {
    tween(this.later).delay(seconds).call(run).start();
  }

  private light(cell: number, effect: string, onEnd: () => void): void {
    const light = this.lights.show(cell, ResPath.effectPath(effect), this.pointOf(cell));
    light.playOnce('idle', () => {
      light.node.active = false;
      onEnd();
    });
  }

  private showCell(cell: number, data: BingoCell): void {
    this.board.refreshItem(cell, { ...data, look: this.look });
  }

  // ---------------------------------------------------------------- who runs along a line

  /** All at once, and their lines are equally long. */
  run(lines: readonly BingoLine[], cells: readonly BingoCell[], onEnd: () => void): void {
    if (!lines.length) onEnd();
    for (const { path } of lines) for (const cell of path.slice(0, -1)) this.showCell(cell, cells[cell]!);
    lines.forEach(({ id, path }, i) => {
      const runner = this.figure(id, path[0]!);
      const way = tween(runner);
      path.slice(1).forEach((cell, step) => {
        const [from, to] = [path[step]!, cell].map(each => this.pointOf(each, this.look.feet)) as [
          PointLike,
          PointLike,
        ];
        const top = leap(from, to);
        if (this.look.landing && cell !== path.at(-1)) way.call(() => this.land(cell));
        if (this.look.jumps) way.bezier(PACE, top, top, to);
        else way.to(PACE, { x: to.x, y: to.y });
      });
      way
        .call(() => {
          runner.active = false;
          this.showCell(path.at(-1)!, cells[path.at(-1)!]!);
          if (i === lines.length - 1) onEnd();
        })
        .start();
    });
  }

  private figure(line: number, cell: number): Node {
    const figure = this.figures.show(line, ResPath.spinePath(this.look.creature), this.pointOf(cell, this.look.feet));
    figure.play('daiji', true);
    figure.node.setScale(SMALL);
    return figure.node;
  }

  private land(cell: number): void {
    const item = this.board.itemComponentAt(cell)!;
    item.isCovered = true;
    this.light(cell, this.look.landing!, () => {
      item.isCovered = false;
    });
  }

  /** With the rewards of their lines. `goal` is a place in the world. */
  flyUp(lines: readonly BingoLine[], goal: PointLike, onEnd: () => void): void {
    if (!lines.length) onEnd();
    const { x, y } = this.figures.node.toLocal(goal);
    lines.forEach(({ id, path }, i) => {
      const flyer = this.figure(id, path.at(-1)!);
      flyer.angle = (Math.atan2(y - flyer.y, x - flyer.x) * 180) / Math.PI - 90;
      tween(flyer)
        .to(FLIGHT, { x, y })
        .call(() => {
          flyer.active = false;
          if (i === lines.length - 1) onEnd();
        })
        .start();
    });
  }

  /** Everything that moves ends here. */
  rest(): void {
    stopTweens(this.later);
    this.lights.rest();
    this.figures.rest();
    this.wave.setKeyEventListener(undefined);
    this.wave.setCompletionListener(undefined);
    this.wave.node.active = false;
  }
}

/** Upwards, or sideways where it goes down. */
function leap(from: PointLike, to: PointLike): PointLike {
  const [x, y] = [(from.x + to.x) / 2, (from.y + to.y) / 2];
  if (from.y === to.y) return { x, y: y + LEAP };
  return { x: x + (from.x > to.x ? -LEAP : LEAP), y: from.x === to.x ? y : y + LEAP };
}
