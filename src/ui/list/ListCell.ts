import type { Component } from '../../engine/Component';
import type { Node } from '../../engine/Node';
import type { AnyClass } from '../../engine/registry';
import { reportError } from '../../engine/report';
import { BaseItem } from './BaseItem';

/** The component of a cell: any that takes `data`. Lists are typed by it: `LayoutListView<HeroCell>`. */
export interface ListCell extends Component {
  data: unknown;
  index?: number;
  selected?: boolean;
}

/** By registered name, else by class; without both it is a `BaseItem`. */
export function cellOn<Cell extends ListCell>(node: Node, name: string, cls?: AnyClass<Cell>): Cell | undefined {
  const cell = name ? node.getComponent(name) : node.getComponent<ListCell>(cls ?? BaseItem);
  if (!cell && (name || cls)) reportError(new Error(`finds no ${name || cls!.name} to show the data`), node.path);
  return cell as Cell | undefined;
}

/** An element that can't be shown must not keep the others from the screen. */
export function showData(cell: ListCell, data: unknown): void {
  try {
    cell.data = data;
  } catch (error) {
    reportError(error, cell.node.path);
  }
}
