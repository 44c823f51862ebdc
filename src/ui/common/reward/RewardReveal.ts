import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { type LateTicker, TickMgr } from '../../../core/time/TickMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { EntityType } from '../../../data/EntityType';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import type { ScrollListView } from '../../list/ScrollListView';
import { ScaleTransition } from '../../view/transitions/ScaleTransition';
import { UIMgr } from '../../view/UIMgr';
import type { AnyView } from '../../view/ViewRegistry';
import { heroOf } from './heroOf';
import type { RewardItem } from './RewardItem';

/** Cells on the screen; the list begins to scroll when they are there. */
export const MAX_SHOW = 9;
export const PER_ROW = 3;
/** Units a second. */
const SCROLL_SPEED = 1000;

/** A window that presents a new hero or treasure before its cell appears. */
interface Presentation {
  view: 'ObtainPopup' | 'ToyShowPopup';
  code: number;
}

interface RevealOptions {
  noToyShow?: boolean;
  /** Items that stand for a hero appear like any other. */
  skipHeroItems?: boolean;
}

/** Shows the cells of a list one after the other. */
export class RewardReveal implements LateTicker {
  /** What is still to come, and when. */
  private queue: { index: number; due: number }[] = [];
  private options: RevealOptions = {};
  /** Codes that were presented already. */
  private readonly shownCodes = new Set<number>();
  private presented?: AnyView;
  private elapsed = 0;
  private scroll = { from: 0, distance: 0, start: 0 };
  private isRunning = false;
  private endTimer = 0;

  constructor(
    private readonly list: ScrollListView<RewardItem>,
    private readonly onFinished: () => void,
  ) {}

  get playing(): boolean {
    return this.isRunning;
  }

  /** All cells are there. */
  start(options: RevealOptions): void {
    this.stop();
    this.options = options;
    this.isRunning = true;
    this.queue = this.list.items.map((_, index) => ({ index, due: 0 }));
    for (const { node } of this.list.cells) node.opacity = 0;
    this.schedule();
    TickMgr.Ins.addLateTicker(this);
  }

  stop(): void {
    TickMgr.Ins.removeLateTicker(this);
    TimerMgr.Ins.remove(this.endTimer);
    this.isRunning = false;
    this.presented = undefined;
    this.queue = [];
    this.shownCodes.clear();
  }

  lateTick(dt: number): void {
    if (this.isPresenting) return;
    this.elapsed += dt;
    this.moveList();
    const next = this.queue[0];
    if (next && this.elapsed >= next.due) this.showNext(next.index);
    if (!this.queue.length) this.end();
  }

  /** Shows everything up to the next one that has to be presented. */
  skip(): void {
    if (!this.isRunning || this.isPresenting) return;
    let stop: Presentation | undefined;
    for (let next = this.queue[0]; next; next = this.queue[0]) {
      const { entity } = this.list.items[next.index]!;
      stop = this.presentationOf(entity, true);
      if (stop) {
        this.present(entity, stop);
        break;
      }
      this.queue.shift();
      this.show(this.list.getCellComponent(next.index));
    }
    const shown = this.list.items.length - this.queue.length;
    if (shown >= MAX_SHOW + PER_ROW) {
      const row = this.list.calc.offsetOf(PER_ROW).y;
      const rows = Math.ceil(shown / PER_ROW);
      this.list.scrollView?.scrollTo(0, stop ? (rows - 4) * row : Number.POSITIVE_INFINITY);
    }
    if (stop) this.schedule();
    else this.finish();
  }

  private get isPresenting(): boolean {
    const { presented } = this;
    return presented !== undefined && (UIMgr.Ins.isOpen(presented.name) || presented.inTransition);
  }

  /** From now on, and from where the list stands. */
  private schedule(): void {
    const { appearInterval, scrollView } = this.list;
    const before = this.list.items.length - this.queue.length;
    const delay = this.popIn?.openDelay ?? 0;
    this.elapsed = 0;
    this.queue.forEach((entry, i) => {
      entry.due = i * appearInterval + delay;
    });
    const from = scrollView?.offset().y ?? 0;
    const distance = (scrollView?.maxOffset().y ?? 0) - from;
    this.scroll = { from, distance, start: Math.max(0, MAX_SHOW - before) * appearInterval };
  }

  private moveList(): void {
    const { from, distance, start } = this.scroll;
    if (distance <= 0 || this.elapsed < start) return;
    this.list.scrollView?.scrollTo(0, from + Math.min(distance, (this.elapsed - start) * SCROLL_SPEED));
  }

  private showNext(index: number): void {
    const cell = this.list.getCellComponent(index);
    if (!cell) return;
    const { entity } = this.list.items[index]!;
    const presentation = this.presentationOf(entity);
    if (presentation) {
      this.present(entity, presentation);
      return;
    }
    this.queue.shift();
    this.show(cell);
  }

  private show(cell: RewardItem | undefined): void {
    if (!cell) return;
    const transition = cell.getComponent(ScaleTransition);
    cell.node.opacity = 255;
    cell.effectDelay = transition?.openDelay ?? 0;
    transition?.doOpen();
    cell.playAni();
  }

  private presentationOf(entity: ItemEntity, isSkipped = false): Presentation | undefined {
    const { kind, code } = entity;
    if (this.shownCodes.has(code)) return undefined;
    if (kind === EntityType.Hero) return { view: 'ObtainPopup', code };
    if (kind === EntityType.Toy && (isSkipped || !this.options.noToyShow)) return { view: 'ToyShowPopup', code };
    const hero = this.options.skipHeroItems ? undefined : heroOf(entity);
    return hero ? { view: 'ObtainPopup', code: hero } : undefined;
  }

  /** Its cell follows when the window has closed. */
  private present(entity: ItemEntity, { view, code }: Presentation): void {
    this.shownCodes.add(entity.code);
    this.presented = UIMgr.Ins.open(view, ViewLayerType.Window, { code });
  }

  private get popIn(): ScaleTransition | undefined {
    return this.list.getCellComponent(0)?.getComponent(ScaleTransition);
  }

  private end(): void {
    TickMgr.Ins.removeLateTicker(this);
    const { distance, start } = this.scroll;
    const left = start + distance / SCROLL_SPEED - this.elapsed;
    if (distance > 0) this.list.scrollView?.scrollToBottom(Math.max(0, left));
    const popIn = this.popIn?.openDuration ?? 0;
    this.endTimer = TimerMgr.Ins.once(this.list.appearInterval + popIn, () => this.finish());
  }

  private finish(): void {
    this.stop();
    this.onFinished();
  }
}
