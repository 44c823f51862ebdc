import { RegisterClass } from '../../core/base/RegisterClass';
import { Switch } from '../../data/SwitchKey';
import { engine } from '../../engine/Engine';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { mainStatePort } from '../../ui/state/mainStatePort';
import { View } from '../../ui/view/View';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** Frames a second. */
const IDLE_RATE = 10;
const NORMAL_RATE = 60;

/** Covers the game while nobody plays: the adventure goes on, and the device saves power. */
@RegisterClass('FastPushView')
export class FastPushView extends View {
  override coverNotch = true;
  private readonly progress = this.c('progress', GameLabel);

  override refresh(): void {
    const stage = platformPort.stage();
    this.progress.string = stage === undefined ? '极速推关中...' : `极速推关中(第${stage}关)...`;
  }

  protected override onShow(): void {
    const { sender, type } = mainStatePort.progress();
    this.listen(sender, type, () => this.refresh());
    this.listen(this.root!, 'touch-end', this.close);
    this.listen(MainStateMgr.Ins, MainStateEventType.Restarting, this.close);
  }

  protected override onOpened(): void {
    engine.frameRate = IDLE_RATE;
  }

  protected override onHide(): void {
    engine.frameRate = SDKMgr.Ins.getSwitch(Switch.FrameRate, NORMAL_RATE);
  }
}
