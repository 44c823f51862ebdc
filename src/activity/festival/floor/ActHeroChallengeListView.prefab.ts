import { node } from '../../../engine/prefab';
import { heroShowcase } from '../../../hero/showcase/showcasePrefab';
import { stageCell } from '../../../hero/trial/stageCellPrefab';
import { rewardStrip } from '../../../ui/common/rank/rankPrefabs';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { GOLD } from '../../../ui/prefabs/colors';
import { panel, popupFrame } from '../../../ui/prefabs/frames';
import { scrollList } from '../../../ui/prefabs/lists';
import { picture } from '../../../ui/prefabs/pictures';
import { left, outlined, text } from '../../../ui/prefabs/texts';

export default popupFrame(
  'ActHeroChallengeListView',
  '灵将挑战',
  [700, 1060],
  text('lb_time', '', { at: [0, 469], fontSize: 24, color: GOLD }),
  scrollList('list', { at: [0, 375], size: [584, 150] }, { type: 'horizontal', spacingX: -4 }, stageCell(), {
    itemClassName: 'HeroTrialStageCell',
  }),
  iconButton('prevBtn', 'ui/common/arrow_left', { at: [-318, 389] }),
  iconButton('nextBtn', 'ui/common/arrow_right', { at: [318, 389] }),
  heroShowcase('gp_hero', { at: [0, 31] }, node('cleared', { at: [-166, -20] }, picture('ui/common/passed'))),
  panel(
    'prizes',
    { at: [0, -305], size: [652, 130] },
    outlined('prizesText', '通关奖励', { at: [-306, 0], fontSize: 26, color: GOLD, ...left }),
    rewardStrip('rewards', { at: [-170, 0], size: [480, 96] }),
  ),
  button('fightBtn', '挑 战', { at: [0, -443], size: [240, 80], fontSize: 30 }),
);
