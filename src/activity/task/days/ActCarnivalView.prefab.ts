import { comp, node, ref } from '../../../engine/prefab';
import { rewardBubble } from '../../../ui/common/reward/rewardPrefabs';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel } from '../../../ui/prefabs/frames';
import { fill } from '../../../ui/prefabs/layouts';
import { layoutList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { tabBar } from '../../../ui/prefabs/tabs';
import { outlined, right, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { actPage, BANNER_SIZE } from '../../view/actPage';
import { rowList } from '../../view/rewardRow';
import { boxTrack } from '../boxes/boxTrack';
import { ActCarnivalDayTab } from './ActCarnivalDayTab';

const WIDTH = 680;
const TAB = [92, 64] as const;

const dayTab = node(
  'dayTab',
  { size: TAB },
  comp(GameSprite, { type: 'sliced', sizeMode: 'custom' }),
  comp(ActCarnivalDayTab, {
    touchable: true,
    itemBg: ref('dayTab', GameSprite),
    dayTxt: ref('dayTxt', GameLabel),
    redImg: ref('dayDot'),
  }),
  outlined('dayTxt', '', { size: [84, 40], fontSize: 28 }),
  node('dayDot', { at: [36, 24], scale: 0.8 }, picture('ui/common/red_dot')),
);

const list = rowList({ size: [WIDTH, 510] });
list.components.push(fill({ top: 562, bottom: 4 }));

export default actPage(
  'ActCarnivalView',
  'carnival_night',
  node(
    'notes',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    text('scoreCaption', '当前积分', { at: [298, -36], fontSize: 24, ...right }),
    outlined('score', '', { at: [298, -78], fontSize: 44, color: GOLD, ...right }),
  ),
  panel(
    'scores',
    { size: [WIDTH, 174] },
    fill({ top: 240, centerX: 0 }),
    boxTrack('boxes', { size: [WIDTH - 30, 160] }),
  ),
  node(
    'choice',
    { size: [WIDTH, 132] },
    fill({ top: 422, centerX: 0 }),
    layoutList('days', { at: [0, 34], size: [WIDTH, 0] }, { type: 'horizontal', spacingX: 6 }, dayTab),
    tabBar('tabBar', { at: [0, -36], tab: [200, 60] }),
  ),
  list,
  rewardBubble('bubble'),
);
