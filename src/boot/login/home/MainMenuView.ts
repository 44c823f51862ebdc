import { RegisterClass } from '../../../core/base/RegisterClass';
import { View } from '../../../ui/view/View';

/** The bar at the bottom. It leads nowhere, until there are screens to go to. */
@RegisterClass('MainMenuView')
export class MainMenuView extends View {
  override blockInput = false;
}
