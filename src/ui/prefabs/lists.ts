import { Color } from '../../engine/Color';
import { Layout } from '../../engine/components/Layout';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { GameSprite } from '../widgets/GameSprite';
import { TabBar } from '../widgets/TabBar';
import { TabItem } from '../widgets/TabItem';
import { INK, PALE } from './colors';
import { column, fill, row } from './layouts';
import { picture, plate } from './pictures';
import { text } from './texts';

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
    comp(ScrollView, { content: ref(`${name}Content`), horizontal: false }),
    node(
      'view',
      { size: [width, height] },
      comp(Mask),
      fill(),
      node(
        `${name}Content`,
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

interface TabLook {
  /** Of one tab. */
  tab?: readonly [width: number, height: number];
  spacing?: number;
  fontSize?: number;
  toggleable?: boolean;
  allowNone?: boolean;
}

/** A `TabBar`: `tabBar('tabBar', { at: [0, 480], tab: [140, 64] })`. The tabs themselves come from code. */
export function tabBar(name: string, props: NodeProps & TabLook = {}): PrefabNode {
  const { tab: size = [160, 72], spacing = 4, fontSize = 26, toggleable = false, allowNone = false, ...place } = props;
  return node(
    name,
    { size, ...place },
    row(spacing),
    comp(TabBar, { toggleable, allowNone }),
    node(
      'tab',
      { active: false, size },
      plate('ui/common/tab_normal'),
      comp(TabItem, { normalColor: Color.fromHex(PALE), selectedColor: Color.fromHex(INK) }),
      node('selected', { size }, plate('ui/common/tab_selected')),
      node(
        'content',
        column(),
        node('icon', comp(GameSprite)),
        text('text', '', { size: [size[0] - 24, fontSize * 1.25], fontSize }),
      ),
      node('redDot', { active: false, at: [size[0] / 2 - 12, size[1] / 2 - 10] }, picture('ui/common/red_dot')),
    ),
  );
}
