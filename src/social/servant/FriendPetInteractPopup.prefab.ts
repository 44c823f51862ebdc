import { comp, node } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';

export default popupFrame(
  'FriendPetInteractPopup',
  '灵仆互动',
  [660, 660],
  tabBar('tabbar', { at: [0, 236], tab: [118, 64], spacing: 4 }),
  panel(
    'story',
    { at: [0, 100], size: [600, 170] },
    node('interactTips', comp(ImageRichText, { fontSize: 32, lineHeight: 48 })),
  ),
  text('rewardCaption', '概率获得奖励', { at: [0, -14], fontSize: 24, color: MUTED }),
  itemGrid('rewardList', { at: [0, -92], perRow: 5 }),
  text('interactTimes', '', { at: [0, -188], fontSize: 22, color: MUTED }),
  button('interactBtn', '互 动', { at: [0, -250], size: [240, 80] }),
);
