import { single } from '../../../core/base/single';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import type { Class } from '../../../engine/registry';
import type { OverlayView } from '../OverlayView';
import type { UIMgr } from '../UIMgr';

type TipView = Class<OverlayView<string>>;

/** Shows a hint over everything, until the next touch. Without `init` it does nothing. */
export class TipPanelMgr {
  static get Ins() {
    return single(TipPanelMgr);
  }

  private view?: TipView;
  private ui?: UIMgr;

  init(view: TipView, ui: UIMgr): void {
    this.view = view;
    this.ui = ui;
  }

  show(text: string): void {
    if (this.view) this.ui?.open(this.view, ViewLayerType.PopTip, text);
  }

  hide(): void {
    if (this.view) this.ui?.close(this.view);
  }
}
