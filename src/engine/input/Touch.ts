import { InputBlocker } from '../components/InputBlocker';
import { ScrollView } from '../components/ScrollView';
import { engine } from '../Engine';
import type { Vec2 } from '../math';
import type { Node } from '../Node';
import { port } from '../port';
import { reportError } from '../report';
import { NodeTouchEvent, type TouchType } from './NodeTouchEvent';
import { isHit, nearest, offerTouch, touchArea } from './search';

/** What stands under a finger may have come there too late to be meant. Whoever hears of a tap does so inside `tell`. */
export const tapPort = port({
  isMeant: (_tap: NodeTouchEvent): boolean => true,
  tell: (hearers: () => void): void => hearers(),
  /** The next tap there would turn back what this one has done. */
  noteTurn: (): void => {},
});

/** A node that hears a touch. */
interface Hearer {
  node: Node;
  /** Its ancestors hear the same events. */
  bubbles: boolean;
  /** Whether the point lies in the area that the node covered when it got the touch. */
  covered: (point: Vec2) => boolean;
}

/** One finger's way through the scene, from touching down to lifting. */
export class Touch {
  private previous: Vec2;
  private location: Vec2;
  /** Nodes that let the touch pass and hear it all the same. */
  private watchers: Hearer[] = [];
  private claimer?: Hearer;
  /** Those that the finger may drag, the nearest first; only one is left once it does. */
  private scrollViews: ScrollView[] = [];
  private isDragging = false;

  constructor(
    private readonly id: number,
    private readonly start: Vec2,
    private readonly isHeld: (node: Node) => boolean,
  ) {
    this.previous = start;
    this.location = start;
  }

  holds(node: Node): boolean {
    return this.claimer?.node === node;
  }

  begin(): void {
    let claimer: Node | undefined;
    const missed: Node[] = [];
    const mayClaim = (node: Node) => !node.claimTouch || node.claimTouch(this.event('touch-start', node));
    const accept = (node: Node) => {
      if (!mayClaim(node)) return false;
      if (node.touchThrough) this.watchers.push(hearerAt(node, false));
      else claimer = node;
      return !node.touchThrough;
    };
    offerTouch(engine.root, this.start, accept, node => missed.push(node));
    claimer = nearest(missed.filter(mayClaim), claimer, this.start) ?? claimer;
    // A node holds one finger at a time. The second one is lost on it: it must not press what lies below.
    if (claimer && !this.isHeld(claimer)) {
      this.claimer = hearerAt(claimer, true);
      this.scrollViews = scrollViewsAround(claimer);
    }
    this.tellScrollViews('press');
    this.send('touch-start', this.hearers);
  }

  move(point: Vec2): void {
    if (point.x === this.location.x && point.y === this.location.y) return;
    this.previous = this.location;
    this.location = point;
    this.dropInactive();
    if (!this.isDragging && this.scrollViews.length && this.event('touch-move').isDrag) this.drag();
    if (this.isDragging) this.tellScrollViews('move');
    this.send('touch-move', this.hearers);
  }

  lift(): void {
    this.previous = this.location;
    this.tellScrollViews('release');
    if (!tapPort.isMeant(this.event('touch-end'))) {
      this.send('touch-cancel', this.hearers, true);
      return;
    }
    tapPort.tell(() => {
      for (const hearer of this.hearers) {
        const { node, covered } = hearer;
        // An earlier listener may have closed the node's window.
        const isOver = node.activeInHierarchy && (isHit(node, this.location) || covered(this.location));
        this.send(isOver ? 'touch-end' : 'touch-cancel', [hearer]);
      }
    });
  }

  cancel(): void {
    this.tellScrollViews('release');
    this.send('touch-cancel', this.hearers);
  }

  /** Nodes that have left the scene or were hidden lose the touch. */
  dropInactive(): void {
    this.lose(hearer => !hearer.node.activeInHierarchy);
  }

  leave(node: Node): void {
    this.lose(hearer => isInside(hearer.node, node), true);
  }

  private get hearers(): Hearer[] {
    return this.claimer ? [...this.watchers, this.claimer] : this.watchers;
  }

  /** The nearest scroll view that goes the finger's way owns the touch from now on. */
  private drag(): void {
    const { x, y } = this.location.sub(this.start);
    const around = this.scrollViews.filter(view => view.isLive);
    const owner = around.find(view => (Math.abs(x) > Math.abs(y) ? view.horizontal : view.vertical)) ?? around[0];
    this.scrollViews = this.scrollViews.filter(view => view !== owner);
    this.tellScrollViews('release');
    this.scrollViews = owner ? [owner] : [];
    if (!owner) return;
    this.isDragging = true;
    if (!owner.cancelInnerTouches) return;
    const { node } = owner;
    const isFree = this.holds(node) || !this.isHeld(node);
    this.lose(hearer => hearer === this.claimer || isInside(hearer.node, node), true);
    // Its ancestors have heard the cancel. To them the touch is over: a drag is no tap.
    if (isFree) this.claimer = hearerAt(node, false);
  }

  private lose(which: (hearer: Hearer) => boolean, simulated = false): void {
    const lost = this.hearers.filter(which);
    if (!lost.length) return;
    this.watchers = this.watchers.filter(hearer => !lost.includes(hearer));
    if (this.claimer && lost.includes(this.claimer)) this.claimer = undefined;
    this.send('touch-cancel', lost, simulated);
  }

  private send(type: TouchType, hearers: Hearer[], simulated = false): void {
    for (const { node, bubbles } of hearers) {
      this.guard(type, node, () =>
        node.dispatch(this.event(type, node, simulated), bubbles ? blockerFrom(node) : node),
      );
    }
  }

  private tellScrollViews(what: 'press' | 'move' | 'release'): void {
    for (const view of this.scrollViews) this.guard(what, view.node, () => view[what](this.event('touch-move')));
  }

  /** A listener's error ends its own event, not the touch. */
  private guard(what: string, node: Node, call: () => void): void {
    try {
      call();
    } catch (error) {
      reportError(error, `${node.path} ${what}`);
    }
  }

  private event(type: TouchType, node?: Node, simulated = false): NodeTouchEvent {
    const event = new NodeTouchEvent(
      type,
      this.id,
      this.start.clone(),
      this.previous.clone(),
      this.location.clone(),
      simulated,
    );
    event.target = event.currentTarget = node;
    return event;
  }
}

function hearerAt(node: Node, bubbles: boolean): Hearer {
  const matrix = node.worldMatrix();
  const area = touchArea(node);
  return {
    node,
    bubbles,
    covered: point => {
      const local = matrix.applyInverse(point);
      // A node's own shape is asked about the point that lies now where this one lay then.
      return node.hitTest ? node.hitTest(node.toWorld(local)) : area.contains(local);
    },
  };
}

function scrollViewsAround(node: Node): ScrollView[] {
  const views: ScrollView[] = [];
  for (let above: Node | undefined = node; above; above = above.parent) {
    const view = above.getComponent(ScrollView);
    if (view?.isLive) views.push(view);
  }
  return views;
}

/** The first node from here upwards that keeps touches from its ancestors. */
function blockerFrom(node: Node): Node | undefined {
  for (let above: Node | undefined = node; above; above = above.parent) {
    if (above.getComponent(InputBlocker)?.enabled) return above;
  }
  return undefined;
}

function isInside(node: Node, ancestor: Node): boolean {
  for (let above: Node | undefined = node; above; above = above.parent) if (above === ancestor) return true;
  return false;
}
