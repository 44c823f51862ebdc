import { comp, node, type PrefabNode, ref } from '../../../engine/prefab';
import { headIcon } from '../../../player/head/HeadIcon.prefab';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { fill } from '../../../ui/prefabs/layouts';
import { scrollList } from '../../../ui/prefabs/lists';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { longTabBar } from '../../../ui/prefabs/tabs';
import { left, outlined, text } from '../../../ui/prefabs/texts';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { HighPVPGroupRankItemComp } from './HighPVPGroupRankItemComp';

const ROW = [696, 108] as const;
/** Where the columns stand. */
const RANK = -302;
const NAME = -170;
const POWER = 74;
const SCORE = 176;
const RECORD = 278;

const row = (name: string, { ground = 'ui/common/row', rankY = 0 } = {}): PrefabNode =>
  node(
    name,
    { size: ROW },
    plate(ground),
    comp(HighPVPGroupRankItemComp, {
      itemBg: ref(`${name}Bg`, GameSprite),
      medal: ref(`${name}Medal`, GameSprite),
      rankTxt: ref(`${name}Rank`, GameLabel),
      head: ref(`${name}Head`, HeadIconComponent),
      nameTxt: ref(`${name}Name`, GameLabel),
      serverTxt: ref(`${name}Server`, GameLabel),
      powerTxt: ref(`${name}Power`, GameLabel),
      scoreTxt: ref(`${name}Score`, GameLabel),
      recordBtn: ref(`${name}Record`, ScaleButton),
    }),
    node(`${name}Bg`, { size: ROW }, comp(GameSprite, { type: 'sliced', sizeMode: 'custom' })),
    sprite(`${name}Medal`, { at: [RANK, rankY], size: [64, 64] }),
    outlined(`${name}Rank`, '', { at: [RANK, rankY], size: [76, 40], fontSize: 28 }),
    headIcon(`${name}Head`, { at: [-220, 0], scale: 0.78 }),
    text(`${name}Name`, '', { at: [NAME, 20], size: [184, 34], fontSize: 26, ...left }),
    text(`${name}Server`, '', { at: [NAME, -20], size: [184, 28], fontSize: 22, color: MUTED, ...left }),
    text(`${name}Power`, '', { at: [POWER, 0], size: [108, 34], fontSize: 24 }),
    text(`${name}Score`, '', { at: [SCORE, 0], size: [84, 36], fontSize: 28, color: GOLD }),
    button(`${name}Record`, '查看', { at: [RECORD, 0], size: [104, 56], fontSize: 24, color: 'blue' }),
  );

const heading = (string: string, x: number) => outlined(`${string}Title`, string, { at: [x, 0], fontSize: 24 });

const ranks = scrollList('ranks', { size: [ROW[0], 800] }, { type: 'vertical', spacingY: 6 }, row('row'), {
  itemClassName: 'HighPVPGroupRankItemComp',
  emptyTip: ref('emptyTip'),
});
ranks.components.push(fill({ top: 46, bottom: 0 }));

export default node(
  'HighPVPGroupRankView',
  { size: [720, 886] },
  fill(),
  node('groups', { size: [720, 64] }, fill({ top: 2 }), longTabBar('tabBar', { width: 560, tab: [108, 60] })),
  node(
    'table',
    { size: [ROW[0], 886] },
    fill({ top: 0, bottom: 0 }),
    node(
      'headings',
      { size: [ROW[0], 40] },
      fill({ top: 0 }),
      plate('ui/common/shade'),
      heading('排名', RANK),
      heading('名字', NAME + 24),
      heading('战力', POWER),
      heading('积分', SCORE),
      heading('记录', RECORD),
    ),
    ranks,
    outlined('emptyTip', '暂无排名', { fontSize: 28, active: false }),
  ),
  node(
    'foot',
    { size: ROW },
    fill({ bottom: 0 }),
    row('self', { ground: 'ui/common/row_selected', rankY: 14 }),
    outlined('ownTitle', '我的排名', { at: [RANK, -34], fontSize: 20 }),
  ),
);
