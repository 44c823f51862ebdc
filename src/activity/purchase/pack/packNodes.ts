import { ResPath } from '../../../core/res/ResPath';
import { comp, type NodeProps, node, type PrefabNode } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { panel } from '../../../ui/prefabs/frames';
import { row } from '../../../ui/prefabs/layouts';
import { picture, plate, sprite } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { TabBar } from '../../../ui/widgets/TabBar';
import { TabItem } from '../../../ui/widgets/TabItem';
import { actPopup } from '../../view/actPage';

/** A dot for each page. */
export const pageDots = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [0, 24], ...props },
    row(14),
    comp(TabBar),
    node(
      'dot',
      { active: false, size: [22, 22], color: '#6d5a50' },
      plate('ui/common/knob'),
      comp(TabItem),
      node('selected', { size: [28, 28] }, plate('ui/common/knob')),
      node('content', sprite('icon', {}), text('text')),
      node('redDot', { active: false }, picture('ui/common/red_dot')),
    ),
  );

/** What each page of a `PackPages` has: its rewards between the arrows, the dots, the time left and the button. */
export const packPages = (props: NodeProps = {}): PrefabNode =>
  node(
    'pages',
    props,
    panel('things', { at: [0, 76], size: [624, 270] }),
    itemGrid('rewards', { at: [0, 76] }),
    iconButton('prevBtn', 'ui/common/arrow_left', { at: [-284, 76] }),
    iconButton('nextBtn', 'ui/common/arrow_right', { at: [284, 76] }),
    pageDots('tabbar', { at: [0, -84] }),
    outlined('lb_time', '', { at: [0, -124], fontSize: 26 }),
    button('btn_buy', '', { at: [0, -188], size: [260, 76], color: 'green' }),
  );

/** Of a `PackPages`, with a landscape on top in which `parts` stand. */
export const packPopup = (name: string, title: string, banner: string, ...parts: PrefabNode[]): PrefabNode =>
  actPopup(name, title, banner, [680, 760], node('scene', { at: [0, 236] }, ...parts), packPages({ at: [0, -104] }));

/** On the left of the landscape. */
export const slogan = (name: string, string: string): PrefabNode =>
  outlined(name, string, { at: [-286, 26], fontSize: 40, ...left });

/** On its right. */
export const chest = (kind: string): PrefabNode =>
  node(
    'chest',
    { at: [190, -76], scale: 0.9 },
    comp(SpinePlayer, { source: ResPath.spinePath(`chest_${kind}`), defaultAction: 'daiji' }),
  );
