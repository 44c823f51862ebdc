import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';

/** A field whose content is scrolled up and down; its children stand one below the other. */
export function scrollColumn(
  name: string,
  props: NodeProps & { spacing?: number },
  ...children: PrefabNode[]
): PrefabNode {
  const { spacing = 8, ...place } = props;
  const [width, height] = place.size ?? [640, 800];
  return node(
    name,
    place,
    comp(ScrollView, { content: ref(`${name}/view/content`), horizontal: false }),
    node(
      'view',
      { size: [width, height] },
      comp(Mask),
      node(
        'content',
        { at: [0, height / 2], size: [width, 0], anchor: [0.5, 1] },
        comp(Layout, {
          type: 'vertical',
          resizeMode: 'container',
          spacingY: spacing,
          paddingTop: spacing,
          paddingBottom: spacing,
        }),
        ...children,
      ),
    ),
  );
}
