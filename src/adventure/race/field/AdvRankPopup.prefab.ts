import { emptyTip, rankList, rankRow } from '../../../ui/common/rank/rankPrefabs';
import { popupFrame } from '../../../ui/prefabs/frames';

export default popupFrame(
  'AdvRankPopup',
  '除魔竞魁排行',
  [680, 1000],
  rankList(430, 770, rankRow('cell'), 'RankItem'),
  emptyTip(0),
  rankRow('own', { at: [0, -410], active: false }, 'ui/common/row_selected'),
);
