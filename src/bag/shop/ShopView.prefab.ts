import { Color } from '../../engine/Color';
import { Mask } from '../../engine/components/Mask';
import { comp, node, type PrefabNode, ref } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { button, costButton, iconButton } from '../../ui/prefabs/buttons';
import { checkBox } from '../../ui/prefabs/checkBox';
import { GOLD, INK, MUTED, PALE } from '../../ui/prefabs/colors';
import { panel, titleBar, windowGround } from '../../ui/prefabs/frames';
import { column, fill, row } from '../../ui/prefabs/layouts';
import { scrollList } from '../../ui/prefabs/lists';
import { picture, plate, sprite } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { TabBar } from '../../ui/widgets/TabBar';
import { TabItem } from '../../ui/widgets/TabItem';
import { CLOTHS } from './shopLooks';
import { wareCell } from './wareCell';

const STALL = 372;
const CLOTH = 720 / CLOTHS;
const TAB = [168, 72] as const;

const tab = node(
  'tab',
  { active: false, size: TAB },
  plate('ui/common/tab_normal'),
  comp(TabItem, { normalColor: Color.fromHex(PALE), selectedColor: Color.fromHex(INK) }),
  node('selected', { size: TAB }, plate('ui/common/tab_selected')),
  node('content', { size: [0, 44] }, row(4), sprite('icon', { size: [44, 44] }), text('text', '', { fontSize: 22 })),
  node('redDot', { active: false }, picture('ui/common/red_dot')),
);

/** Hangs down from the upper edge, each strip a little over the next one. */
const cloth = (i: number): PrefabNode =>
  node(
    `cloth${i}`,
    { at: [(i + 0.5) * CLOTH - 360, STALL / 2 - 20], size: [CLOTH + 4, 130] },
    comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
  );

const stall = node(
  'gp_stall',
  { at: [0, 640 - STALL / 2], size: [720, STALL] },
  fill({ top: 0, left: 0, right: 0 }),
  node('view', { size: [720, STALL] }, comp(Mask), sprite('scene', { at: [0, 60], size: [720, 1280] })),
  node('keeper', { at: [-220, -150] }, comp(SpineModelComponent, { scale: 1.15 })),
  node(
    'bubble',
    { at: [96, 4], size: [400, 104] },
    plate('ui/common/panel_light'),
    text('greeting', '', { size: [364, 80], fontSize: 24, color: INK }),
  ),
  costList('currencies', { at: [96, -114] }),
  node('counter', { at: [0, 14 - STALL / 2], size: [760, 56] }, plate('ui/common/btn_brown')),
  ...Array.from({ length: CLOTHS }, (_, i) => cloth(i)),
  titleBar('', { at: [0, STALL / 2 - 52] }),
);

const wares = scrollList(
  'wares',
  { at: [0, -70], size: [690, 690] },
  { type: 'grid', spacingX: 10, spacingY: 10, paddingTop: 6, paddingBottom: 6 },
  wareCell('ware'),
  { itemClassName: 'ShopWareItem', emptyTip: ref('emptyTip'), alignCenter: true },
);
wares.components.push(fill({ top: 462, bottom: 158, centerX: 0 }));

export default node(
  'ShopView',
  { size: [720, 1280] },
  fill(),
  ...windowGround,
  stall,
  node('tabBar', { at: [0, 220], size: TAB }, fill({ top: 388, centerX: 0 }), row(2), comp(TabBar), tab),
  wares,
  text('emptyTip', '货物已售空，请稍后再来', { at: [0, -60], fontSize: 26, color: MUTED }),
  panel(
    'bottom',
    { at: [0, -558], size: [688, 136] },
    fill({ bottom: 14 }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-286, 0] }),
    node(
      'gp_autoBuy',
      { at: [-140, 0], size: [0, 120] },
      column(6),
      checkBox('autoBuy', '自动购买'),
      button('choiceBtn', '选择商品', { size: [170, 56], color: 'blue', fontSize: 24 }),
    ),
    node(
      'gp_refresh',
      { at: [154, 0], size: [360, 120] },
      node(
        'times',
        { at: [-104, 0], size: [0, 60] },
        column(4),
        text('lb_caption', '', { fontSize: 22, color: MUTED }),
        outlined('lb_time', '', { fontSize: 26, color: GOLD }),
      ),
      costButton('refreshBtn', '', { at: [70, 0], size: [190, 92] }),
    ),
  ),
);
