import { Label } from '../../engine/components/Label';
import { comp, node, ref } from '../../engine/prefab';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD } from '../../ui/prefabs/colors';
import { sceneFrame } from '../../ui/prefabs/frames';
import { plate, sprite } from '../../ui/prefabs/pictures';
import { outlined } from '../../ui/prefabs/texts';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { MiniGameHallCell } from './MiniGameHallCell';

export default sceneFrame(
  'MiniGameHallView',
  '游戏厅',
  'ui/bg/bg_festival',
  node(
    'cards',
    { at: [0, 80], size: [720, 640] },
    node(
      'card',
      { size: [400, 500], active: false },
      comp(MiniGameHallCell, { picture: ref('cardPicture', GameSprite), title: ref('cardTitle', Label) }),
      sprite('cardPicture', { size: [400, 500] }),
      node(
        'cardRibbon',
        { at: [0, -186], size: [300, 64] },
        plate('ui/common/shade'),
        outlined('cardTitle', '', { size: [280, 48], fontSize: 34, color: GOLD }),
      ),
    ),
  ),
  iconButton('prevBtn', 'ui/common/arrow_left', { at: [-318, 80] }),
  iconButton('nextBtn', 'ui/common/arrow_right', { at: [318, 80] }),
  button('startBtn', '关卡列表', { at: [0, -300], size: [260, 84], fontSize: 32 }),
  outlined('showLb', '', { at: [0, -300], size: [600, 44], fontSize: 30 }),
);
