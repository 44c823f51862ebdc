import { EATYE } from '../../../data/EATYE';
import { BOTTOM, hubScene, MIDDLE, TOP } from './hubScene';

const { Act6017, Act1018, Act42, Act41, Act1020, Act1019, Act2016, Act43, Act1068 } = EATYE;

export default hubScene('ActFestivalHubView', '元宵佳节', 'ui/bg/bg_night_lanterns', '点击祈福，收取奖励', [
  [Act6017, -270, TOP],
  [Act1018, -90, TOP],
  [Act42, 90, TOP],
  [Act41, 270, TOP],
  [Act1020, -270, MIDDLE],
  [Act1019, -90, MIDDLE, '点盏好灯'],
  [Act43, 90, MIDDLE],
  [Act1068, 270, MIDDLE],
  [Act2016, -90, BOTTOM, '', true],
]);
