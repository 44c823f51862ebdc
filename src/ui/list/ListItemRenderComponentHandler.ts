import { RegisterClass } from '../../core/base/RegisterClass';
import type { Component } from '../../engine/Component';
import { field } from '../../engine/fields';
import { BoundHandler } from '../../engine/input/BoundHandler';
import { type NestedRecord, record, ref } from '../../engine/prefab';
import { type AnyClass, nameOfClass } from '../../engine/registry';

export enum RenderHandlerKind {
  /** What the handler answers is written to the target. */
  None = 0,
  /** The handler does everything itself. */
  CallOnly = 2,
}

/** One binding of a cell: a method makes what a node or component below it shows. */
@RegisterClass('ListItemRenderComponentHandler')
export class ListItemRenderComponentHandler {
  /** The node, and the component on it. */
  @field target = new BoundHandler();
  @field applyKind = RenderHandlerKind.None;
  /** The method and the text that it gets. When the cell has none of that name, it is the named component's. */
  @field value = new BoundHandler();
  /** By which `refreshKeys` finds the binding. */
  @field key = '';
}

/**
 * For prefabs: `comp(HeroCell, { bindings: [bind('face', GameSprite, 'face')] })` writes what `HeroCell.face()` answers,
 * say `{ source: 'hero/1001' }`, to the sprite on the node "face".
 */
export function bind(
  path: string,
  component: AnyClass<Component>,
  handler: string,
  { text = '', key = '', applyKind = RenderHandlerKind.None } = {},
): NestedRecord<ListItemRenderComponentHandler> {
  const target = record(BoundHandler, { target: ref(path), component: nameOfClass(component) });
  const value = record(BoundHandler, { handler, text });
  return record(ListItemRenderComponentHandler, { target, value, key, applyKind });
}
