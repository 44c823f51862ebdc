import { Color } from '../../engine/Color';
import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, type NodeProps, node, type PrefabNode, ref } from '../../engine/prefab';
import { GameSprite } from '../widgets/GameSprite';
import { LongTabBar } from '../widgets/LongTabBar';
import { ScaleButton } from '../widgets/ScaleButton';
import { TabBar } from '../widgets/TabBar';
import { TabItem } from '../widgets/TabItem';
import { iconButton } from './buttons';
import { INK, PALE } from './colors';
import { column, row } from './layouts';
import { picture, plate, sprite } from './pictures';
import { text } from './texts';

interface TabLook {
  /** Of one tab. */
  tab?: readonly [width: number, height: number];
  spacing?: number;
  fontSize?: number;
  /** By default the pictures' own. */
  iconSize?: number;
  toggleable?: boolean;
  allowNone?: boolean;
}

const colors = { normalColor: Color.fromHex(PALE), selectedColor: Color.fromHex(INK) };

/** One tab: a picture above a text, either of which may be missing. */
export const tabItem = (
  name: string,
  size: readonly [width: number, height: number],
  { fontSize = 26, iconSize = 0, type = TabItem } = {},
): PrefabNode =>
  node(
    name,
    { active: false, size },
    plate('ui/common/tab_normal'),
    comp(type, colors),
    node('selected', { size }, plate('ui/common/tab_selected')),
    node(
      'content',
      column(),
      iconSize ? sprite('icon', { size: [iconSize, iconSize] }) : node('icon', comp(GameSprite)),
      text('text', '', { size: [size[0] - 24, fontSize * 1.25], fontSize }),
    ),
    node('redDot', { active: false, at: [size[0] / 2 - 12, size[1] / 2 - 10] }, picture('ui/common/red_dot')),
  );

/** A `TabBar`: `tabBar('tabBar', { at: [0, 480], tab: [140, 64] })`. The tabs themselves come from code. */
export function tabBar(name: string, props: NodeProps & TabLook = {}): PrefabNode {
  const {
    tab: size = [160, 72],
    spacing = 4,
    fontSize,
    iconSize,
    toggleable = false,
    allowNone = false,
    ...place
  } = props;
  return node(
    name,
    { size, ...place },
    row(spacing),
    comp(TabBar, { toggleable, allowNone }),
    tabItem('tab', size, { fontSize, iconSize }),
  );
}

/** A `LongTabBar`: `width` is what its tabs have between the arrows. */
export function longTabBar(name: string, props: NodeProps & TabLook & { width: number }): PrefabNode {
  const { width, tab = [160, 72], spacing = 4, fontSize, iconSize, ...place } = props;
  const size = [width, tab[1]] as const;
  return node(
    `${name}Frame`,
    { ...place, size },
    node(
      `${name}Scroll`,
      { size },
      comp(ScrollView, { content: ref(name), vertical: false }),
      node(
        'view',
        { size },
        comp(Mask),
        node(
          name,
          { at: [-width / 2, 0], anchor: [0, 0.5], size },
          row(spacing),
          comp(LongTabBar, {
            scroll: ref(`${name}Scroll`, ScrollView),
            prevBtn: ref(`${name}Prev`, ScaleButton),
            nextBtn: ref(`${name}Next`, ScaleButton),
          }),
          tabItem('tab', tab, { fontSize, iconSize }),
        ),
      ),
    ),
    iconButton(`${name}Prev`, 'ui/common/arrow_left', { at: [-width / 2 - 40, 0] }),
    iconButton(`${name}Next`, 'ui/common/arrow_right', { at: [width / 2 + 40, 0] }),
  );
}

/** The same with a countdown below each tab's text. `timedTabs.ts` writes it. */
export function timedTabBar(name: string, props: NodeProps & TabLook & Required<Pick<TabLook, 'tab'>>): PrefabNode {
  const bar = tabBar(name, props);
  const [tab] = bar.children;
  tab!.children.find(({ name }) => name === 'content')!.at = [0, 16];
  tab!.children.push(text('countdown', '', { at: [0, -24], size: [props.tab[0] - 20, 28], fontSize: 20 }));
  return bar;
}
