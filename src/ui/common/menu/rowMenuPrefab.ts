import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { BaseItem } from '../../list/BaseItem';
import { LayoutListView } from '../../list/LayoutListView';
import { bind } from '../../list/ListItemRenderComponentHandler';
import { button } from '../../prefabs/buttons';
import { column } from '../../prefabs/layouts';
import { plate } from '../../prefabs/pictures';
import { ScaleButton } from '../../widgets/ScaleButton';
import { ColorBtn } from '../button/ColorBtn';
import { RowMenu } from './RowMenu';

const choice = button('choice', '', { size: [220, 62], fontSize: 26 });
choice.components.push(
  comp(BaseItem, { touchable: true, bindings: [bind('choice', ColorBtn, 'mapField', { text: 'string,label' })] }),
);

/** The last nodes of a window: "menu", a `RowMenu`, and "menuMask", which lies over all others. */
export const rowMenu = (x: number): PrefabNode[] => [
  node('menuMask', { active: false, size: [720, 1280] }, comp(ScaleButton, { Scale: 1 })),
  node(
    'menu',
    { active: false, at: [x, 0], size: [260, 0] },
    plate('ui/common/panel'),
    column(8, 20),
    comp(LayoutListView),
    comp(RowMenu, { mask: ref('menuMask', ScaleButton) }),
    choice,
  ),
];
