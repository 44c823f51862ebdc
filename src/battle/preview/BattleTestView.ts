import { RegisterClass } from '../../core/base/RegisterClass';
import { View } from '../../ui/view/View';

/** Shows the `BattleTestScene`: `?view=BattleTestView`. */
@RegisterClass('BattleTestView')
export class BattleTestView extends View {
  override isFullScreen = true;
}
