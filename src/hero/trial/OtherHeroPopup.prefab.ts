import { effectIcon } from '../../ui/common/item/itemPrefabs';
import { button, iconButton } from '../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../ui/prefabs/colors';
import { panel, popupFrame } from '../../ui/prefabs/frames';
import { scrollList } from '../../ui/prefabs/lists';
import { framedScene } from '../../ui/prefabs/pictures';
import { outlined, text } from '../../ui/prefabs/texts';
import { heroModel } from '../model/heroModelPrefab';
import { stageCell } from './stageCellPrefab';

export default popupFrame(
  'OtherHeroPopup',
  '灵将试炼',
  [700, 1060],
  framedScene('scene', 'ui/common/banner_void_night', { at: [0, 250], size: [652, 440] }),
  heroModel('model', { at: [0, 70], scale: 1.7 }),
  iconButton('prevBtn', 'ui/common/arrow_left', { at: [-284, 250], scale: 1.3 }),
  iconButton('nextBtn', 'ui/common/arrow_right', { at: [284, 250], scale: 1.3 }),
  outlined('enemyName', '', { at: [0, 428], size: [600, 44], fontSize: 32, color: GOLD }),
  scrollList(
    'stages',
    { at: [0, -62], size: [640, 160] },
    { type: 'horizontal', spacingX: 8, paddingLeft: 4 },
    stageCell(),
    { itemClassName: 'HeroTrialStageCell' },
  ),
  panel(
    'rewardBox',
    { at: [0, -264], size: [652, 200] },
    text('rewardTitle', '通关奖励', { at: [0, 76], fontSize: 24, color: MUTED }),
    scrollList(
      'rewards',
      { at: [0, -18], size: [620, 130] },
      { type: 'horizontal', spacingX: 12 },
      effectIcon('reward'),
      { itemClassName: 'EffectIconItem', alignCenter: true },
    ),
  ),
  button('fightBtn', '挑 战', { at: [0, -440], size: [240, 76] }),
);
