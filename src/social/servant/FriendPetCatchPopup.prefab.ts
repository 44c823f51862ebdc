import { node } from '../../engine/prefab';
import { lineupCard } from '../../player/card/lineupCardPrefab';
import { button, costButton } from '../../ui/prefabs/buttons';
import { popupFrame } from '../../ui/prefabs/frames';
import { plate } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';

export default popupFrame(
  'FriendPetCatchPopup',
  '收灵仆',
  [660, 580],
  lineupCard('opponent', { at: [0, 84] }),
  node(
    'identityTipsBg',
    { at: [214, 182], size: [132, 40] },
    plate('ui/common/buff_tag_red'),
    outlined('identityTips', '', { size: [120, 34], fontSize: 22 }),
  ),
  text('challengeTips', '', { at: [0, -100], size: [580, 60], fontSize: 24 }),
  button('formationBtn', '布阵', { at: [-140, -200], size: [220, 92], color: 'blue' }),
  costButton('challengeBtn', '挑 战', { at: [140, -200] }),
);
