import { heroPickCell } from '../../../battle/formation/pick/heroPickCellPrefab';
import { ref } from '../../../engine/prefab';
import { classTabs } from '../../../ui/common/tab/classTabsPrefab';
import { MUTED } from '../../../ui/prefabs/colors';
import { popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'ActHeroSwapPickPopup',
  '选择灵将',
  [700, 800],
  classTabs('classes', { at: [0, 292] }),
  scrollList(
    'heroes',
    { at: [0, -68], size: [660, 600] },
    { type: 'grid', spacingX: 4, spacingY: 6, paddingTop: 6 },
    heroPickCell(),
    { itemClassName: 'HeroPickItem', emptyTip: ref('emptyTip') },
  ),
  text('emptyTip', '没有可以置换的红色品质灵将', { at: [0, -68], fontSize: 26, color: MUTED }),
);
