import { node } from '../../../engine/prefab';
import { sprite } from '../../prefabs/pictures';
import { emptyTip, PANEL, panelTitle, rankList, rankRow } from './rankPrefabs';

export default node(
  'RankBoardPanel',
  { size: PANEL },
  sprite('banner', { at: [0, 396], size: [616, 104] }),
  panelTitle(396),
  rankList(334, 664, rankRow('cell'), 'RankItem', true),
  emptyTip(0),
  rankRow('selfRow', { at: [0, -396], active: false }, 'ui/common/row_selected'),
);
