import { Component } from '../Component';
import { engine } from '../Engine';
import { field } from '../fields';
import type { NodeTouchEvent } from '../input/NodeTouchEvent';
import { type PointLike, Size, Vec2 } from '../math';
import type { Node } from '../Node';
import { registerClass } from '../registry';

/** Moves the content by one frame; answers whether it goes on. */
type Motion = (dt: number) => boolean;

/** The finger's speed is taken over this many frames: one that rests before it lifts throws nothing. */
const SPEED_FRAMES = 6;
/** How much speed a gliding content loses, a second; more beyond its ends. */
const FRICTION = 2.5;
const END_FRICTION = 25;
/** Units a second. */
const REST_SPEED = 20;
const BOUNCE_SECONDS = 0.4;
/** Smaller distances are rounding errors. */
const TINY = 1e-4;

/**
 * Shows a part of a larger content: scroll view node > view node with a mask > content.
 *
 * Its node sends "scroll-began" when the player starts to drag, "scrolling" with every move, "bounce" when the content
 * turns back at an end, and "scroll-ended" once when all has come to rest, also after a timed scroll from code.
 */
export class ScrollView extends Component {
  @field horizontal = true;
  @field vertical = true;
  /** The content glides on when the finger leaves it. */
  @field inertia = true;
  /** The content can be dragged beyond its ends and comes back. */
  @field elastic = true;
  /** A drag takes the touch away from the button on which it began. */
  @field cancelInnerTouches = true;
  private _content?: Node;

  private listened: Node[] = [];
  private contentSize?: Size;
  private viewSize = new Size();
  private motion?: Motion;
  /** Somebody waits for "scroll-ended". */
  private isEndDue = false;
  private finger?: number;
  private fingerAt = new Vec2();
  private isDragged = false;
  /** What the finger has dragged since the last frame. */
  private way = new Vec2();
  private trail: { way: Vec2; seconds: number }[] = [];

  @field
  get content(): Node | undefined {
    return this._content;
  }

  set content(content: Node | undefined) {
    if (this._content === content) return;
    this._content = content;
    this.contentSize = undefined;
    if (this.isLive) this.listen();
  }

  /** How far the content's top left corner lies from the view's: x is 0 or less, y is 0 or more. */
  offset(): Vec2 {
    return this.offsetAt(this.content?.size, this.view?.size);
  }

  /** Both 0 or more; 0 when the content fits. */
  maxOffset(): Vec2 {
    const { content, view } = this;
    if (!content || !view) return new Vec2();
    return new Vec2(
      Math.max(0, content.width * Math.abs(content.scaleX) - view.width),
      Math.max(0, content.height * Math.abs(content.scaleY) - view.height),
    );
  }

  /**
   * Counts from the content's top left corner, so x has the other sign than in `offset()`.
   * Without a time the content has moved when the call returns.
   */
  scrollTo(x: number, y: number, seconds = 0, eased = true): void {
    const target = new Vec2(x, y);
    if (seconds > 0) {
      this.isEndDue = true;
      this.motion = this.slide(target, seconds, eased);
      return;
    }
    this.motion = undefined;
    this.place(this.clamp(target));
    if (this.finger === undefined) this.end();
  }

  scrollToTop(seconds = 0, eased = true): void {
    this.scrollTo(this.scrolled().x, 0, seconds, eased);
  }

  /** The end is looked for on the way: the content may still grow. */
  scrollToBottom(seconds = 0, eased = true): void {
    this.scrollTo(this.scrolled().x, Number.POSITIVE_INFINITY, seconds, eased);
  }

  scrollToLeft(seconds = 0, eased = true): void {
    this.scrollTo(0, this.scrolled().y, seconds, eased);
  }

  scrollToRight(seconds = 0, eased = true): void {
    this.scrollTo(Number.POSITIVE_INFINITY, this.scrolled().y, seconds, eased);
  }

  /** From 0, 0 for the lower left end to 1, 1 for the upper right one. */
  scrollToPercent(x: number, y: number, seconds = 0, eased = true): void {
    const end = this.maxOffset();
    this.scrollTo(x * end.x, (1 - y) * end.y, seconds, eased);
  }

  /** Ends every motion but the finger's, and tells nobody. */
  stop(): void {
    this.motion = undefined;
    if (this.finger !== undefined) return;
    this.isEndDue = false;
    this.place(this.clamp(this.scrolled()));
  }

  /** The player drags the content. */
  get isScrolling(): boolean {
    return this.isDragged;
  }

  /** It moves by itself: glides, bounces back, or scrolls for a set time. */
  get isAutoScrolling(): boolean {
    return this.motion !== undefined;
  }

  // ---------------------------------------------------------------- the finger

  /** Touches come here by themselves when they begin in the view; others may be handed over. */
  press(event: NodeTouchEvent): void {
    if (this.finger !== undefined) return;
    this.finger = event.touchId;
    this.fingerAt = event.location;
    this.way = new Vec2();
    this.trail = [];
    this.motion = undefined;
  }

  move(event: NodeTouchEvent): void {
    if (event.touchId !== this.finger || (!this.isDragged && !event.isDrag)) return;
    this.motion = undefined;
    if (!this.isDragged) {
      this.isDragged = true;
      this.isEndDue = true;
      this.node.emit('scroll-began', this);
    }
    const view = this.view ?? this.node;
    const way = view.toLocal(this.fingerAt).sub(view.toLocal(event.location));
    way.set(this.horizontal ? way.x : 0, this.vertical ? -way.y : 0);
    this.fingerAt = event.location;
    this.way = this.way.add(way);
    const from = this.scrolled();
    const edge = this.clamp(from);
    // Beyond an end the content follows half as far.
    const to = from.add({
      x: Math.abs(from.x - edge.x) > TINY ? way.x / 2 : way.x,
      y: Math.abs(from.y - edge.y) > TINY ? way.y / 2 : way.y,
    });
    this.place(this.elastic ? to : this.clamp(to));
  }

  release(event: NodeTouchEvent): void {
    if (event.touchId !== this.finger) return;
    const wasDragged = this.isDragged;
    if (this.way.length) this.follow(engine.deltaTime);
    this.finger = undefined;
    this.isDragged = false;
    if (this.motion) return;
    if (wasDragged) this.thrown(this.speed());
    else this.rest();
  }

  /** The finger has left the content, with so many units a second. */
  protected thrown(speed: Vec2): void {
    if (this.inertia && speed.length > REST_SPEED) this.motion = this.glide(speed);
    else this.rest();
  }

  private follow(seconds: number): void {
    this.trail.push({ way: this.way, seconds });
    if (this.trail.length > SPEED_FRAMES) this.trail.shift();
    this.way = new Vec2();
  }

  private speed(): Vec2 {
    let way = new Vec2();
    let seconds = 0;
    for (const part of this.trail) {
      way = way.add(part.way);
      seconds += part.seconds;
    }
    return seconds > 0 ? way.mul(1 / seconds) : way;
  }

  // ---------------------------------------------------------------- motion

  override update(dt: number): void {
    if (this.isDragged) this.follow(dt);
    const { motion } = this;
    if (!motion || motion(dt) || this.motion !== motion) return;
    this.motion = undefined;
    this.rest();
  }

  private slide(target: Vec2, seconds: number, eased: boolean): Motion {
    const from = this.scrolled();
    let time = 0;
    return dt => {
      time += dt;
      const left = Math.max(0, 1 - time / seconds);
      const to = this.clamp(target);
      this.place(to.add(from.sub(to).mul(eased ? left ** 3 : left)));
      return left > 0;
    };
  }

  private glide(speed: Vec2): Motion {
    return dt => {
      const from = this.scrolled();
      speed = speed.mul(Math.exp(-dt * (this.isBeyondEnd() ? END_FRICTION : FRICTION)));
      const to = from.add(speed.mul(dt));
      this.place(this.elastic ? to : this.clamp(to));
      return speed.length > REST_SPEED && this.scrolled().distance(from) > TINY;
    };
  }

  /** Nothing moves the content any more: it ends here or goes where it may rest. */
  protected rest(): void {
    const place = this.restingPlace();
    if (!this.isAwayFrom(place)) {
      this.end();
      return;
    }
    this.isEndDue = true;
    this.motion = this.slide(place, BOUNCE_SECONDS, true);
    if (this.isBeyondEnd()) this.node.emit('bounce', this);
  }

  protected restingPlace(): Vec2 {
    return this.clamp(this.scrolled());
  }

  private end(): void {
    if (!this.isEndDue) return;
    this.isEndDue = false;
    this.node.emit('scroll-ended', this);
  }

  // ---------------------------------------------------------------- place

  private get view(): Node | undefined {
    return this.content?.parent;
  }

  /** The offset as `scrollTo` counts it. */
  protected scrolled(): Vec2 {
    const { x, y } = this.offset();
    return new Vec2(-x, y);
  }

  protected clamp({ x, y }: PointLike): Vec2 {
    const end = this.maxOffset();
    return new Vec2(Math.min(end.x, Math.max(0, x)), Math.min(end.y, Math.max(0, y)));
  }

  private isBeyondEnd(): boolean {
    return this.isAwayFrom(this.clamp(this.scrolled()));
  }

  private isAwayFrom(place: Vec2): boolean {
    const { x, y } = this.wayTo(place);
    return Math.abs(x) > TINY || Math.abs(y) > TINY;
  }

  /** A direction that is switched off stays as it is. */
  private wayTo(place: Vec2): Vec2 {
    const { x, y } = this.scrolled();
    return new Vec2(this.horizontal ? place.x - x : 0, this.vertical ? place.y - y : 0);
  }

  private place(to: Vec2): void {
    const { content } = this;
    if (!content || !this.isAwayFrom(to)) return;
    const { x, y } = this.wayTo(to);
    content.setPosition(content.x - x, content.y + y);
    this.node.emit('scrolling', this);
  }

  private offsetAt(contentSize?: Size, viewSize?: Size): Vec2 {
    const { content, view } = this;
    if (!content || !view || !contentSize || !viewSize) return new Vec2();
    const width = contentSize.width * Math.abs(content.scaleX);
    const height = contentSize.height * Math.abs(content.scaleY);
    return new Vec2(
      content.x - width * content.anchorX + viewSize.width * view.anchorX,
      content.y + height * (1 - content.anchorY) - viewSize.height * (1 - view.anchorY),
    );
  }

  override onEnable(): void {
    this.listen();
  }

  /** A timed scroll waits until the view is enabled again. */
  override onDisable(): void {
    this.unlisten();
    this.finger = undefined;
    this.isDragged = false;
    this.place(this.clamp(this.scrolled()));
    if (!this.motion) this.end();
  }

  private listen(): void {
    this.unlisten();
    this.listened = [this.content, this.view].filter(node => node !== undefined);
    for (const node of this.listened) node.on('size-changed', this.resized, this);
    this.resized();
  }

  private unlisten(): void {
    for (const node of this.listened) node.off('size-changed', this.resized, this);
    this.listened = [];
  }

  /** The content keeps its place under its top left corner, wherever its anchor is, as far as that is still possible. */
  protected resized(): void {
    const { content, view } = this;
    if (!content || !view) return;
    const { x, y } = this.contentSize ? this.offsetAt(this.contentSize, this.viewSize) : this.offset();
    this.contentSize = content.size;
    this.viewSize = view.size;
    const place = new Vec2(-x, y);
    this.place(this.isDragged && this.elastic ? place : this.clamp(place));
  }
}

registerClass('ScrollView', ScrollView);
