import { emptyTip, rankList, rankRow, rewardStrip } from '../../ui/common/rank/rankPrefabs';
import { GOLD } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { outlined } from '../../ui/prefabs/texts';

export default popupFrame(
  'TowerRecordPopup',
  '关卡信息',
  [680, 670],
  outlined('recordsTitle', '挑战记录', { at: [0, 257], fontSize: 28, color: GOLD }),
  rankList(229, 348, rankRow('record'), 'RankItem'),
  { ...emptyTip(55), name: 'emptyTip' },
  outlined('rewardsTitle', '挑战奖励', { at: [0, -155], fontSize: 28, color: GOLD }),
  panel(
    'rewardsPanel',
    { at: [0, -245], size: [616, 130] },
    rewardStrip('rewards', { at: [-288, 0], size: [576, 96] }),
  ),
);
