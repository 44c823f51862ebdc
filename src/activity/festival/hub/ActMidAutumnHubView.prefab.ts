import { EATYE } from '../../../data/EATYE';
import { BOTTOM, hubScene, MIDDLE, TOP } from './hubScene';

const { Act17, Act18, Act7010, Act7006, Act20, Act19, Act44, Act2043, Act68 } = EATYE;

export default hubScene('ActMidAutumnHubView', '中秋佳节', 'ui/bg/bg_night_moon', '点击砍树，收取奖励', [
  [Act17, -270, TOP],
  [Act18, -90, TOP],
  [Act7010, 90, TOP],
  [Act7006, 270, TOP],
  [Act20, -270, MIDDLE],
  [Act19, -90, MIDDLE, '换把好斧'],
  [Act2043, 90, MIDDLE],
  [Act68, 270, MIDDLE],
  [Act44, -90, BOTTOM, '', true],
]);
