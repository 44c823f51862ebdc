import { Container } from 'pixi.js';
import type { RenderComponent } from '../components/RenderComponent';
import type { PointLike } from '../math';
import type { AnyClass } from '../registry';

/** One render component on the screen. Its view is placed and hidden by the node's. */
export interface Drawing {
  readonly view: Container;
  /** How large the view's own units are in the node's space; 1 by default. */
  readonly unit?: PointLike;
  /** Reads the component again; false when there is nothing to see. */
  update(): boolean;
  destroy(): void;
}

type Painter<C extends RenderComponent> = (component: C) => Drawing;

const painters: { cls: AnyClass; painter: Painter<never> }[] = [];

/** Subclasses are painted like their parent. */
export function registerPainter<C extends RenderComponent>(cls: AnyClass<C>, painter: Painter<C>): void {
  painters.push({ cls, painter });
}

export function paint(component: RenderComponent): Drawing {
  const found = painters.find(({ cls }) => component instanceof cls);
  return found ? (found.painter as Painter<RenderComponent>)(component) : nothing();
}

function nothing(): Drawing {
  const view = new Container();
  return { view, update: () => false, destroy: () => view.destroy() };
}

/** Leaves the first `count` children. */
export function dropSpare(view: Container, count: number): void {
  while (view.children.length > count) view.children.at(-1)!.destroy();
}
