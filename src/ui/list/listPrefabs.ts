import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { Widget } from '../../engine/components/Widget';
import { comp, type Fields, type NodeProps, node, type PrefabNode } from '../../engine/prefab';
import { LayoutListView } from './LayoutListView';
import { ScrollListView } from './ScrollListView';

/**
 * A short list that shows everything; the node grows with it.
 *
 *     layoutList('rewards', { at: [0, 80] }, { type: 'horizontal', spacingX: 12 }, rewardCell)
 */
export const layoutList = (
  name: string,
  props: NodeProps,
  layout: Fields<Layout>,
  cell: PrefabNode,
  list: Fields<LayoutListView> = {},
): PrefabNode =>
  node(name, props, comp(Layout, { resizeMode: 'container', ...layout }), comp(LayoutListView, list), cell);

/**
 * A list of any length that scrolls.
 *
 *     scrollList('mails', { size: [600, 800] }, { type: 'vertical', spacingY: 8 }, mailCell)
 */
export function scrollList(
  name: string,
  props: NodeProps,
  layout: Fields<Layout>,
  cell: PrefabNode,
  list: Fields<ScrollListView> = {},
): PrefabNode {
  const { size } = props;
  const horizontal = layout.type === 'horizontal' || (layout.type === 'grid' && layout.startAxis === 'vertical');
  return node(
    name,
    props,
    comp(ScrollView, { horizontal, vertical: !horizontal }),
    comp(ScrollListView, list),
    node(
      'view',
      { size },
      comp(Mask),
      comp(Widget, { left: 0, right: 0, top: 0, bottom: 0 }),
      node('content', { size }, comp(Layout, layout), cell),
    ),
  );
}
