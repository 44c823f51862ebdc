import type { Component } from '../../engine/Component';
import type { Node } from '../../engine/Node';
import type { AnyClass } from '../../engine/registry';
import { BaseItem } from './BaseItem';

/** The component of a cell: any that takes `data`. Lists are typed by it: `LayoutListView<HeroCell>`. */
export interface ListCell extends Component {
  data: unknown;
  index?: number;
  selected?: boolean;
}

/** By registered name, else by class; without both it is a `BaseItem`. */
export function cellOn<Cell extends ListCell>(node: Node, name: string, cls?: AnyClass<Cell>): Cell | undefined {
  return (name ? node.getComponent(name) : node.getComponent<ListCell>(cls ?? BaseItem)) as Cell | undefined;
}
