import { BattleSceneCtrl } from '../../battle/view/scene/BattleSceneCtrl';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ScaleButton } from '../../ui/widgets/ScaleButton';

/** For battles that testers can leave at any time. */
@RegisterClass('GMBattleSceneCtrl')
export class GMBattleSceneCtrl extends BattleSceneCtrl {
  private exitBtn?: ScaleButton;

  protected override initUI(): void {
    this.exitBtn = this.finder.getComp('exitBtn', ScaleButton);
    super.initUI();
  }

  protected override onShow(): void {
    super.onShow();
    this.exitBtn?.on(TouchEventType.TouchEnd, this.onExit, this);
  }

  protected override onHide(): void {
    this.exitBtn?.off(TouchEventType.TouchEnd, this.onExit, this);
    super.onHide();
  }

  private onExit(): void {
    this.player?.onExit();
  }
}
