import { podiumPlace } from '../../../arena/rank/seatPrefabs';
import { node } from '../../../engine/prefab';
import { button, iconButton, sideButton } from '../../../ui/prefabs/buttons';
import { GOLD, MUTED } from '../../../ui/prefabs/colors';
import { background, titleBar } from '../../../ui/prefabs/frames';
import { fill, row } from '../../../ui/prefabs/layouts';
import { plate } from '../../../ui/prefabs/pictures';
import { left, outlined } from '../../../ui/prefabs/texts';

export default node(
  'AdvRaceView',
  { size: [720, 1280] },
  fill(),
  background('ui/bg/bg_war_race'),
  node(
    'top',
    { size: [720, 90] },
    fill({ top: 18 }),
    titleBar('除魔竞魁'),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [310, 0] }),
  ),
  node(
    'standing',
    { at: [0, 400], size: [560, 220] },
    plate('ui/common/shade'),
    node(
      'phase',
      { at: [0, 50], size: [0, 70] },
      row(0),
      node('balance', { size: [44, 10] }),
      outlined('midLb2', '', { fontSize: 54 }),
      outlined('dots', '', { size: [44, 70], ...left, fontSize: 54 }),
    ),
    outlined('countdownTitle', '', { at: [0, -12], fontSize: 24, color: MUTED }),
    outlined('countdown', '', { at: [0, -58], fontSize: 40 }),
  ),
  outlined('midLb1', '最速灵将', { at: [0, 110], fontSize: 44, color: GOLD }),
  podiumPlace('leader2', { at: [-215, -345] }),
  podiumPlace('leader3', { at: [215, -345] }),
  podiumPlace('leader1', { at: [0, -320], scale: 1.25 }),
  node(
    'bottom',
    { size: [720, 250] },
    fill({ bottom: 0 }),
    button('enrolBtn', '报名参赛', { at: [0, -10], size: [280, 88], fontSize: 34, color: 'green' }),
    outlined('share', '', { at: [0, -10], fontSize: 34, color: GOLD }),
    sideButton('rank', '排行', 'ui/main/btn_crown', { at: [296, -64] }),
    iconButton('closeBtn', 'ui/common/btn_back', { at: [-300, -70] }),
  ),
);
