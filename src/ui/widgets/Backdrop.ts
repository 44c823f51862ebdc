import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { Component } from '../../engine/Component';

/** Enlarges its picture in the middle of a screen until it covers that, also behind the notch. */
@RegisterClass('Backdrop')
export class Backdrop extends Component {
  override onEnable(): void {
    this.cover();
  }

  override parentResized(): void {
    this.cover();
  }

  private cover(): void {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    const height = parent.height + 2 * DeviceInfo.Ins.topInset;
    node.setScale(Math.max(1, height / node.height)); // wide windows have frames at the sides
  }
}
