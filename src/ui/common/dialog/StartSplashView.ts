import { RegisterClass } from '../../../core/base/RegisterClass';
import { View } from '../../view/View';

/** The first picture, on hosts that ask for one. */
@RegisterClass('StartSplashView')
export class StartSplashView extends View {
  override closeSound = false;
  override coverNotch = true;
}
