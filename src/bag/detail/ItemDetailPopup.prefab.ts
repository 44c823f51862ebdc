/*
 * Builds the nodes of the detail window from top to bottom, with the folded list of ways at the
 * foot. The popup class finds its parts by the names given here, so a name can only change in both
 * places. Labels with an empty text are filled by the popup; `lb_tips` keeps its fixed text and is
 * merely shown or hidden.
 */
import { comp, node, ref } from '../../engine/prefab';
import { dialogFrame, FAINT } from '../../ui/common/dialog/dialogFrame';
import { ItemSourceHelper } from '../../ui/common/item/ItemSourceHelper';
import { numStepper } from '../../ui/common/stepper/stepperPrefab';
import { button } from '../../ui/prefabs/buttons';
import { INK } from '../../ui/prefabs/colors';
import { column, row } from '../../ui/prefabs/layouts';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { text } from '../../ui/prefabs/texts';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { contentsList, scrollRows, thingHead, WIDTH } from './infoPrefabs';

/**
 * The row that `ways` repeats. Its label is called `lb_way`, apart from the window's own
 * `lb_desc`. The height of 60 must equal `WAY_HEIGHT` in the popup, which computes the height of
 * the list from it.
 */
const way = node(
  'way',
  { size: [WIDTH, 60] },
  plate('ui/common/row'),
  comp(ItemSourceHelper, { lb_desc: ref('lb_way', GameLabel) }),
  text('lb_way', '', { size: [WIDTH - 40, 36], fontSize: 24 }),
);

export default dialogFrame(
  'ItemDetailPopup',
  '物品详情',
  600,
  thingHead(
    text('lb_num', '', { at: [-112, -40], anchor: [0, 0.5], fontSize: 24 }),
    sprite('badge', { at: [-222, 44], size: [52, 28] }),
  ),
  text('lb_desc', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 26, color: INK }),
  text('lb_dt', '', { fontSize: 24, color: FAINT }),
  text('lb_tips', '活动结束后将被回收，请及时使用', { fontSize: 22, color: '#b0452f' }),
  contentsList(),
  numStepper('gp_oper'),
  text('lb_lock', '', { size: [WIDTH, 30], overflow: 'resizeHeight', fontSize: 26, color: '#b0452f' }),
  node(
    'gp_btn',
    { size: [0, 72] },
    row(32),
    button('waysBtn', '查看来源', { color: 'blue' }),
    button('useBtn', '使用', { color: 'green' }),
  ),
  node(
    'gp_ways',
    { size: [WIDTH, 0] },
    column(12),
    text('waysTitle', '获取途径', { fontSize: 26, color: INK }),
    scrollRows('ways', way, 'ItemSourceHelper'),
  ),
);
