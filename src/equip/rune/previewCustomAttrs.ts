import { ViewLayerType } from '../../core/enums/ViewLayerType';
import type { Node } from '../../engine/Node';
import { UIMgr } from '../../ui/view/UIMgr';

/** Beside the button, what the player could choose when that rune is composed. */
export function previewCustomAttrs(code: number, button: Node): void {
  const { x, y } = button.toWorld();
  const posInfo = { x, y, width: button.width, height: button.height };
  UIMgr.Ins.open('RuneCombineCustomAttrPreviewView', ViewLayerType.Tooltip, { code, posInfo });
}
