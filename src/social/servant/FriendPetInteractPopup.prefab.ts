import { Mask } from '../../engine/components/Mask';
import { ScrollView } from '../../engine/components/ScrollView';
import { comp, node, ref } from '../../engine/prefab';
import { itemGrid } from '../../ui/common/item/itemPrefabs';
import { button } from '../../ui/prefabs/buttons';
import { MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { tabBar } from '../../ui/prefabs/tabs';
import { text } from '../../ui/prefabs/texts';
import { ImageRichText } from '../../ui/widgets/ImageRichText';

/** Room for five; more are reached by scrolling. */
const TABS = [606, 64] as const;

export default popupFrame(
  'FriendPetInteractPopup',
  '灵仆互动',
  [660, 660],
  node(
    'tabs',
    { at: [0, 236], size: TABS },
    comp(ScrollView, { content: ref('tabbar'), vertical: false }),
    node('view', { size: TABS }, comp(Mask), tabBar('tabbar', { tab: [118, TABS[1]], spacing: 4 })),
  ),
  panel(
    'story',
    { at: [0, 100], size: [600, 170] },
    node('interactTips', comp(ImageRichText, { fontSize: 28, lineHeight: 44 })),
  ),
  text('rewardCaption', '概率获得奖励', { at: [0, -14], fontSize: 24, color: MUTED }),
  itemGrid('rewardList', { at: [0, -92], perRow: 5 }),
  text('interactTimes', '', { at: [0, -188], fontSize: 22, color: MUTED }),
  button('interactBtn', '互 动', { at: [0, -250], size: [240, 80] }),
);
