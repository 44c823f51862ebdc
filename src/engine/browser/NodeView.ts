import { Container } from 'pixi.js';
import { Change, type NodeDisplay, takeChanges } from '../changes';
import { Mask } from '../components/Mask';
import { RenderComponent } from '../components/RenderComponent';
import type { PointLike } from '../math';
import type { Node } from '../Node';
import { reportError } from '../report';
import { showEffect } from './effects';
import { type Drawing, paint } from './paint';

const DEGREES = Math.PI / 180;
/** Lists park cells at the largest number, which the graphics card can't multiply. */
const FAR = 1e6;
const withinReach = (value: number) => Math.min(FAR, Math.max(-FAR, value));

const ONE: PointLike = { x: 1, y: 1 };

interface Drawn {
  readonly component: RenderComponent;
  readonly drawing: Drawing;
  /** Whether there is anything to see. */
  isShown: boolean;
}

/**
 * What the display keeps for a node. Most nodes are a single picture or text, which then stands for the node by itself:
 * half as many things to place in each frame. The others have a group, with their own drawings below their children.
 */
export class NodeView implements NodeDisplay {
  private drawn: readonly Drawn[] = [];
  private group?: Container;
  /** Stands for the node in its parent's group. */
  container: Container;

  constructor(private readonly node: Node) {
    node.display = this;
    this.syncDrawings();
    this.syncChildren();
    this.container = this.standIn();
    this.place();
  }

  move(x: number, y: number): void {
    this.container.position.set(withinReach(x), withinReach(y));
  }

  sync(changes: number): void {
    const { node, container } = this;
    if (changes & Change.Components) this.syncDrawings();
    const isReplaced = (changes & Change.Look) !== 0 && this.redraw();
    if (isReplaced || changes & (Change.Children | Change.Components)) this.syncChildren();
    this.container = this.standIn();
    this.place();
    if (this.container !== container) (node.parent?.display as NodeView | undefined)?.syncChildren();
  }

  private standIn(): Container {
    return this.group ?? this.drawn[0]!.drawing.view;
  }

  private place(): void {
    const { node, container, group } = this;
    const only = group ? undefined : this.drawn[0];
    this.move(node.x, node.y);
    container.rotation = node.angle * DEGREES;
    setScale(container, node.scaleX, node.scaleY, only?.drawing.unit);
    container.visible = node.isDrawn && (!only || only.isShown);
    container.alpha = node.opacity / 255;
  }

  /** True when a drawing needs another kind of view for its new look. */
  private redraw(): boolean {
    let isReplaced = false;
    for (const drawn of this.drawn) {
      const { view } = drawn.drawing;
      draw(drawn);
      isReplaced ||= drawn.drawing.view !== view;
    }
    if (this.group) this.placeDrawings(this.group);
    return isReplaced;
  }

  private syncDrawings(): void {
    const components = this.node.components.filter(component => component instanceof RenderComponent);
    const before = new Map(this.drawn.map(drawn => [drawn.component, drawn]));
    this.drawn = components.map(component => before.get(component) ?? begin(component));
    for (const { component, drawing } of before.values()) if (!components.includes(component)) drawing.destroy();
  }

  /** Inactive children are taken out; their views wait for their return. */
  private syncChildren(): void {
    const { drawn } = this;
    const children = this.node.children.filter(child => child.active);
    if (!this.group) {
      if (drawn.length === 1 && !children.length && !(drawn[0]!.component instanceof Mask)) return;
      this.group = new Container();
    }
    this.placeDrawings(this.group);
    arrange(this.group, [
      ...drawn.map(({ drawing }) => drawing.view),
      ...children.map(child => viewOf(child).container),
    ]);
  }

  /** While a mask is disabled, everything shows. */
  private placeDrawings(group: Container): void {
    let mask: Container | null = null;
    for (const { component, drawing, isShown } of this.drawn) {
      const { view, unit } = drawing;
      view.position.set(0, 0);
      view.rotation = 0;
      setScale(view, 1, 1, unit);
      view.alpha = 1;
      view.visible = isShown;
      if (component instanceof Mask && component.enabled) mask = view;
    }
    if (group.mask !== mask) group.mask = mask;
  }

  free(): void {
    this.group?.removeChildren();
    this.group?.destroy();
    for (const { drawing } of this.drawn) drawing.destroy();
    this.node.display = undefined;
  }
}

function setScale(view: Container, x: number, y: number, unit: PointLike = ONE): void {
  view.scale.set(x * unit.x, y * unit.y);
}

function begin(component: RenderComponent): Drawn {
  const drawn = { component, drawing: paint(component), isShown: false };
  draw(drawn);
  return drawn;
}

/** What can't be drawn stays away, and its neighbours don't suffer. */
function draw(drawn: Drawn): void {
  const { component, drawing } = drawn;
  try {
    drawn.isShown = drawing.update();
    showEffect(component, drawing.view);
  } catch (error) {
    drawn.isShown = false;
    reportError(error, `${component.node.path} drawing`);
  }
}

function arrange(group: Container, wanted: readonly Container[]): void {
  const present = group.children;
  if (wanted.length === present.length && wanted.every((view, i) => view === present[i])) return;
  const keep = new Set(wanted);
  for (let i = present.length - 1; i >= 0; i--) if (!keep.has(present[i]!)) group.removeChildAt(i);
  wanted.forEach((view, i) => {
    if (present[i] !== view) group.addChildAt(view, i);
  });
}

export const viewOf = (node: Node): NodeView => (node.display as NodeView | undefined) ?? new NodeView(node);

/** Visits only the nodes that changed since the last frame. */
export function syncViews(): void {
  for (const node of takeChanges()) {
    const { changes } = node;
    node.changes = 0;
    const view = node.display as NodeView | undefined;
    try {
      if (changes & Change.Gone) view?.free();
      else view?.sync(changes);
    } catch (error) {
      reportError(error, `${node.path} drawing`);
    }
  }
}
