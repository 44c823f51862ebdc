import { ResPath } from '../../../core/res/ResPath';
import { InputBlocker } from '../../../engine/components/InputBlocker';
import { comp, node } from '../../../engine/prefab';
import { itemGrid } from '../../../ui/common/item/itemPrefabs';
import { button } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { titleBar } from '../../../ui/prefabs/frames';
import { plate, sprite } from '../../../ui/prefabs/pictures';
import { outlined } from '../../../ui/prefabs/texts';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

export default node(
  'SnowmanGoalPopup',
  { size: [600, 660] },
  plate('ui/common/popup'),
  comp(InputBlocker),
  titleBar('获得奖励', { at: [0, 326] }),
  node('glow', { at: [0, 140] }, comp(SpinePlayer, { source: ResPath.effectPath('halo_gold'), defaultAction: 'idle' })),
  sprite('picture', { at: [0, 140], size: [190, 190] }),
  outlined('caption', '雪场目标：', { at: [-70, 6], fontSize: 28 }),
  outlined('targetText', '', { at: [70, 6], fontSize: 30, color: GOLD }),
  itemGrid('rewards', { at: [0, -100] }),
  button('claimBtn', '领 取', { at: [0, -248], size: [240, 80], color: 'green' }),
);
