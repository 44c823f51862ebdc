import { node } from '../../engine/prefab';
import { costList } from '../../ui/common/cost/costPrefabs';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { row } from '../../ui/prefabs/layouts';
import { text } from '../../ui/prefabs/texts';
import { duelPanel } from './duelPrefabs';

export default duelPanel('DuelContestView', {
  title: '斗法大会',
  price: costList('costs'),
  note: node(
    'qualifying',
    { size: [0, 32] },
    row(4),
    text('qualifyCaption', '跨服赛参赛资格:', { fontSize: 22, color: MUTED }),
    text('qualifyContest', '斗法大会排名前', { fontSize: 22 }),
    text('qualifyRank', '', { fontSize: 22, color: GOLD }),
  ),
});
