import { Container } from 'pixi.js';
import { Change } from '../changes';
import { Mask } from '../components/Mask';
import { RenderComponent } from '../components/RenderComponent';
import type { Node } from '../Node';
import { showEffect } from './effects';
import { type Drawing, paint } from './paint';

const DEGREES = Math.PI / 180;
/** Lists park cells at the largest number, which the graphics card can't multiply. */
const FAR = 1e6;
const withinReach = (value: number) => Math.min(FAR, Math.max(-FAR, value));

/** What the display keeps for a node: a container with the node's own drawings below its children's views. */
export class NodeView extends Container {
  /** Mostly one; a list keeps thousands of views small. */
  private drawings: readonly (readonly [component: RenderComponent, drawing: Drawing])[] = [];

  constructor(private readonly node: Node) {
    super();
    node.display = this;
    this.sync(Change.Transform | Change.Visibility | Change.Components);
  }

  sync(changes: number): void {
    if (changes & Change.Transform) {
      const { node } = this;
      this.position.set(withinReach(node.x), withinReach(node.y));
      this.scale.set(node.scaleX, node.scaleY);
      this.rotation = node.angle * DEGREES;
    }
    if (changes & Change.Visibility) {
      this.visible = this.node.isDrawn;
      this.alpha = this.node.opacity / 255;
    }
    if (changes & Change.Components) this.syncDrawings();
    const isReplaced = (changes & Change.Look) !== 0 && this.syncLook();
    if (isReplaced || changes & (Change.Children | Change.Components)) this.syncChildren();
  }

  /** True when a drawing needs another kind of view for its new look. */
  private syncLook(): boolean {
    let isReplaced = false;
    for (const [component, drawing] of this.drawings) {
      const { view } = drawing;
      drawing.update();
      showEffect(component, drawing.view);
      isReplaced ||= drawing.view !== view;
    }
    this.syncMask();
    return isReplaced;
  }

  /** While a mask is disabled, everything shows. */
  private syncMask(): void {
    let shape: Container | null = null;
    for (const [component, { view }] of this.drawings) {
      if (component instanceof Mask && component.enabled) shape = view;
    }
    if (this.mask !== shape) this.mask = shape;
  }

  private syncDrawings(): void {
    const components = this.node.components.filter(component => component instanceof RenderComponent);
    const before = new Map(this.drawings);
    this.drawings = components.map(component => [component, before.get(component) ?? draw(component)]);
    for (const [component, drawing] of before) if (!components.includes(component)) drawing.destroy();
    this.syncMask();
  }

  /** Inactive children are taken out; their views wait for their return. */
  private syncChildren(): void {
    const wanted: Container[] = [];
    for (const [, drawing] of this.drawings) wanted.push(drawing.view);
    for (const child of this.node.children) if (child.active) wanted.push(viewOf(child));
    const present = this.children;
    if (wanted.length === present.length && wanted.every((view, i) => view === present[i])) return;
    const keep = new Set(wanted);
    for (let i = present.length - 1; i >= 0; i--) if (!keep.has(present[i]!)) this.removeChildAt(i);
    wanted.forEach((view, i) => {
      if (present[i] !== view) this.addChildAt(view, i);
    });
  }

  free(): void {
    for (const [, drawing] of this.drawings) drawing.destroy();
    this.drawings = [];
    this.node.display = undefined;
    this.removeChildren();
    this.destroy();
  }
}

function draw(component: RenderComponent): Drawing {
  const drawing = paint(component);
  drawing.update();
  showEffect(component, drawing.view);
  return drawing;
}

export const viewOf = (node: Node): NodeView => (node.display as NodeView | undefined) ?? new NodeView(node);
