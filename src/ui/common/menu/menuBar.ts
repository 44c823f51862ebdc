import { SpriteFrame } from '../../../engine/assets/SpriteFrame';
import { asset, comp, type NodeProps, node, type PrefabNode } from '../../../engine/prefab';
import { row } from '../../prefabs/layouts';
import { picture, plate } from '../../prefabs/pictures';
import { outlined } from '../../prefabs/texts';
import { GameSprite } from '../../widgets/GameSprite';

/** Its origin is the middle of its lower edge, because it grows upwards when it is selected. */
const menuButton = (name: string, caption: string, icon: string): PrefabNode =>
  node(
    name,
    { size: [134, 105], anchor: [0.5, 0] },
    node(
      'normal',
      { at: [0, 52], size: [134, 105] },
      plate('ui/common/tab_normal'),
      node('normalIcon', { at: [0, 14], scale: 0.72 }, picture(icon)),
      outlined('caption', caption, { at: [0, -32], fontSize: 24 }),
    ),
    node(
      'selected',
      { at: [0, 60], size: [163, 120] },
      plate('ui/common/tab_selected'),
      outlined('selectedCaption', caption, { at: [0, -39], fontSize: 28 }),
    ),
    node('icon', { at: [0, 82], scale: 0.92 }, picture(icon)),
    node('red', { at: [50, 92] }, comp(GameSprite, { frame: asset(SpriteFrame, 'ui/common/red_dot_num') })),
    outlined('redNum', '', { at: [50, 92], size: [24, 24], fontSize: 18, wrap: false }),
  );

/** The nodes of a `MainMenuBar`. */
export const menuBar = (name: string, props: NodeProps = {}): PrefabNode =>
  node(
    name,
    { size: [0, 120], anchor: [0.5, 0], ...props },
    row(),
    menuButton('riskBtn', '冒险', 'ui/common/menu_adventure'),
    menuButton('heroBtn', '灵将', 'ui/common/menu_hero'),
    menuButton('equipBtn', '装备', 'ui/common/menu_armour'),
    menuButton('talismanBtn', '符咒', 'ui/common/menu_rune'),
    menuButton('battleBtn', '挑战', 'ui/common/menu_arena'),
  );
