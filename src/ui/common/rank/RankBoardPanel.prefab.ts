import { comp, node } from '../../../engine/prefab';
import { GameSprite } from '../../widgets/GameSprite';
import { emptyTip, PANEL_SIZE, panelTitle, rankList, rankRow } from './rankPrefabs';

export default node(
  'RankBoardPanel',
  { size: PANEL_SIZE },
  node('banner', { at: [0, 396], size: [616, 104] }, comp(GameSprite, { sizeMode: 'custom' })),
  panelTitle(396),
  rankList(334, 664, rankRow('cell'), 'RankItem', true),
  emptyTip(0),
  rankRow('selfRow', { at: [0, -396], active: false }, 'ui/common/row_selected'),
);
