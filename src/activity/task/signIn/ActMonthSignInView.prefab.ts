import { left, outlined } from '../../../ui/prefabs/texts';
import { signInPage } from './signInPage';

export default signInPage('ActMonthSignInView', 'spring_month', 0, [
  outlined('hint', '每日签到一次，漏签的日子可以补签', { at: [-298, -50], fontSize: 26, ...left }),
]);
