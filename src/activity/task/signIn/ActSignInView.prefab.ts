import { node } from '../../../engine/prefab';
import { button, iconButton } from '../../../ui/prefabs/buttons';
import { fill } from '../../../ui/prefabs/layouts';
import { left, outlined } from '../../../ui/prefabs/texts';
import { signInPage } from './signInPage';

export default signInPage(
  'ActSignInView',
  'login_sign_in',
  104,
  [
    outlined('signCount', '', { at: [-298, -50], fontSize: 28, ...left }),
    iconButton('helpBtn', 'ui/common/btn_help', { at: [294, 64] }),
  ],
  node('foot', { size: [400, 88] }, fill({ bottom: 12 }), button('signBtn', '签 到', { size: [240, 80] })),
);
