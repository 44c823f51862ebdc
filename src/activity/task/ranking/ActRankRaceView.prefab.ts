import { comp, node, type PrefabNode } from '../../../engine/prefab';
import { emptyTip, rankList, rankRow } from '../../../ui/common/rank/rankPrefabs';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { tabBar } from '../../../ui/prefabs/tabs';
import { ImageRichText } from '../../../ui/widgets/ImageRichText';
import { actPage, BANNER_SIZE } from '../../view/actPage';

const INK = '#110a05';
const written = ['Name', 'Server', 'Key', 'Value'];

/** A usual row, written on paper. */
function row(name: string, picture: string): PrefabNode {
  const { children, ...rest } = rankRow(name, {}, picture);
  const isWritten = (part: PrefabNode) => written.includes(part.name.slice(name.length));
  return { ...rest, children: children.map(part => (isWritten(part) ? { ...part, color: INK } : part)) };
}

const places = rankList(0, 560, row('cell', 'ui/common/row_light'), 'RankItem');
places.components.push(fill({ top: 330, bottom: 130, centerX: 0 }));

export default actPage(
  'ActRankRaceView',
  'race_trophy',
  node(
    'aside',
    { size: BANNER_SIZE },
    fill({ top: 10 }),
    node('desc', { at: [-298, -84], anchor: [0, 0.5] }, comp(ImageRichText, { fontSize: 22 })),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 64] }),
    button('rewardBtn', '奖励', { at: [248, -14], size: [140, 60], fontSize: 26, color: 'blue' }),
  ),
  node(
    'races',
    { size: [680, 72] },
    fill({ top: 246, centerX: 0 }),
    tabBar('tabBar', { tab: [330, 68], spacing: 8, fontSize: 28 }),
  ),
  places,
  node('none', { size: [616, 100] }, fill({ top: 560, centerX: 0 }), emptyTip(0)),
  node('own', { size: [616, 112] }, fill({ bottom: 8, centerX: 0 }), row('selfRow', 'ui/common/row_light_green')),
);
