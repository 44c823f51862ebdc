import { RegisterClass } from '../../../core/base/RegisterClass';
import { RoleModule } from '../../../player/RoleModule';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';

/** Where the player arrives. It only says so, until there is an adventure. */
@RegisterClass('HangupView')
export class HangupView extends View {
  override isFullScreen = true;
  private readonly welcome = this.c('welcome', GameLabel);

  override refresh(): void {
    this.welcome.string = `${RoleModule.Ins.info?.name ?? ''}，欢迎来到游戏`;
  }
}
