import { Layout } from '../../../engine/components/Layout';
import { comp, type NodeProps, node, type PrefabNode } from '../../../engine/prefab';
import { ItemGrid } from './ItemGrid';
import { itemIcon } from './ItemIcon.prefab';

/** An `ItemGrid`; a tap on an icon tells what it is: `itemGrid('rewards', { at: [0, 40], perRow: 5 })`. */
export const itemGrid = (name: string, { perRow = 4, ...props }: NodeProps & { perRow?: number } = {}): PrefabNode =>
  node(
    name,
    props,
    comp(Layout, { type: 'grid', resizeMode: 'container', spacingX: 12, spacingY: 12 }),
    comp(ItemGrid, { perRow, itemComponentName: 'ItemIcon' }),
    itemIcon('cell', {}, { touchEnabled: true }),
  );
