import { Container } from 'pixi.js';
import type { RenderComponent } from '../components/RenderComponent';
import type { AnyClass } from '../registry';

/** One render component on the screen. */
export interface Drawing {
  readonly view: Container;
  /** Reads the component again. */
  update(): void;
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
  return { view, update() {}, destroy: () => view.destroy() };
}

/** Leaves the first `count` children. */
export function dropSpare(view: Container, count: number): void {
  while (view.children.length > count) view.children.at(-1)!.destroy();
}
