import { DeviceInfo } from '../../core/device/DeviceInfo';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { Widget } from '../../engine/components/Widget';
import type { Node } from '../../engine/Node';
import '../../core/globals';

interface Fit {
  coverNotch: boolean;
  bottomInset: number;
  viewLayer: ViewLayerType;
}

/** As high as the screen, less what notches, gesture bars and the buttons of mini-game hosts take. */
export function fitToScreen(node: Node, { coverNotch, bottomInset, viewLayer }: Fit): void {
  const device = DeviceInfo.Ins;
  const widget = node.getComponent(Widget) ?? node.addComponent(Widget);
  widget.top = coverNotch ? -device.topInset : device.IsXyx ? 10 - device.notchPad : 0;
  widget.bottom = $iphone ? bottomInset || (viewLayer === ViewLayerType.Screen ? $defIphoneBottom : 0) : 0;
}
