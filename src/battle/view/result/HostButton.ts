import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { ResPath } from '../../../core/res/ResPath';
import { SwitchKey } from '../../../data/SwitchKey';
import type { Node } from '../../../engine/Node';
import { SDKMgr } from '../../../platform/SDKMgr';
import { UIMgr } from '../../../ui/view/UIMgr';

/** From the lower edge of the screen. */
const HEIGHT = 550;

/** Some hosts lay a button for their customer service over a window of ours, for players who have lost. */
export class HostButton {
  private isWanted = false;

  constructor(private readonly view: string) {}

  private get isOn(): boolean {
    return Boolean(SDKMgr.Ins.getSwitch<unknown>(SwitchKey.CBKefu, 0));
  }

  /** At the left edge of the node. */
  place(beside: Node): void {
    if (!this.isOn) return;
    const { x } = beside.worldRect();
    SDKMgr.Ins.sdk.cmd({ kind: 'CBKefuPos', x, y: HEIGHT, image: ResPath.commonPath('btn_service') });
  }

  want(isWanted: boolean): void {
    this.isWanted = isWanted;
    this.update();
  }

  /** It would lie over other windows too. */
  update(): void {
    if (!this.isOn) return;
    const isOnTop = UIMgr.Ins.getTopView(ViewLayerType.Window)?.name === this.view && !UIMgr.Ins.isOpen('FastPushView');
    SDKMgr.Ins.sdk.cmd({ kind: 'CBKefu', visible: this.isWanted && isOnTop });
  }
}
