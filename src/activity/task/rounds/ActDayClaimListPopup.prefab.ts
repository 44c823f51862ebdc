import { Label } from '../../../engine/components/Label';
import { comp, node, ref } from '../../../engine/prefab';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { itemIcon } from '../../../ui/common/item/ItemIcon.prefab';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { row } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture, plate } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { actListPopup, POPUP_LIST } from '../../view/actListPage';
import { ActDayClaimItem } from './ActDayClaimItem';

/** Seven of them fill the list. */
const ROW = [624, 112] as const;

const day = node(
  'day',
  { size: ROW },
  plate('ui/common/row'),
  comp(ActDayClaimItem, {
    btn: ref('btn', ColorBtn),
    keyLb: ref('key', Label),
    maxLb: ref('max', Label),
    gp_main: ref('gp_main'),
    lb_day: ref('lb_day', Label),
    prize: ref('prize', ItemIcon),
    lb_name: ref('lb_name', Label),
    img_got: ref('img_got'),
    img_open: ref('img_open'),
  }),
  node(
    'gp_main',
    { size: ROW },
    node('dayPlate', { at: [-268, 0], size: [64, 100] }, plate('ui/common/shade')),
    outlined('lb_day', '', { at: [-268, 0], fontSize: 24, lineHeight: 30, color: GOLD }),
    node('img_open', { at: [-176, 0], size: [98, 98] }, plate('ui/common/frame_selected')),
    itemIcon('prize', { at: [-176, 0], scale: 0.78 }, { touchEnabled: true }),
    text('lb_name', '', { at: [-114, 0], size: [220, 34], fontSize: 26, ...left }),
  ),
  node('img_got', { at: [-176, 0], scale: 0.8 }, picture('ui/common/got')),
  node(
    'days',
    { at: [218, 34] },
    row(2),
    text('key', '', { fontSize: 22 }),
    text('max', '', { fontSize: 22, color: MUTED }),
  ),
  button('btn', '', { at: [218, -14], size: [150, 60], fontSize: 26 }),
);

export default actListPopup(
  'ActDayClaimListPopup',
  scrollList('list', POPUP_LIST, { type: 'vertical', spacingY: 8 }, day, { itemClassName: 'ActDayClaimItem' }),
);
