import { single } from '../../../core/base/single';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import type { Class } from '../../../engine/registry';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import type { UIMgr } from '../../view/UIMgr';
import { DoubleTap } from '../../widgets/DoubleTap';
import type { TipContent } from './PopTipItem';
import type { PopTipView } from './PopTipView';
import '../../../core/globals';

/** Toasts: texts, and things that were obtained, for two seconds over the game. Without `init` it does nothing. */
export class PopTipMgr {
  static get Ins() {
    return single(PopTipMgr);
  }

  private view?: Class<PopTipView>;
  private _uiMgr?: UIMgr;

  init(view: Class<PopTipView>, ui: UIMgr): void {
    this.view = view;
    this._uiMgr = ui;
    toast.show = text => {
      if (!DoubleTap.Ins.isSecond) PopTipMgr.Ins.showText(text);
    };
    globalThis.$t = text => PopTipMgr.Ins.show(text);
    globalThis.$ta = item => PopTipMgr.Ins.showValue(item as TipContent);
    globalThis.$tb = text => PopTipMgr.Ins.showText(text);
    MainStateMgr.Ins.on(MainStateEventType.TouchBlock, this.onTouchBlock, this);
  }

  /** The parts stand one after the other in one text, which may hold markup. */
  show(...parts: unknown[]): void {
    if (parts.length) this.showValue(parts.map(String).join(''));
  }

  showText(text: string): void {
    this.show(text);
  }

  showValue(value: TipContent): void {
    this.showOnLayer(value);
  }

  showOnLayer(value: TipContent, layer = ViewLayerType.PopTip): void {
    if (this.view) this._uiMgr?.open(this.view, layer, value);
  }

  hide(): void {
    if (this.view) this._uiMgr?.close(this.view);
  }

  /** All touches are kept from the game, say while the hero walks. */
  private onTouchBlock(_sender: MainStateMgr, [isBlocked, text]: [isBlocked: boolean, text?: string]): void {
    if (!this.view) return;
    if (isBlocked) this._uiMgr?.open(this.view, ViewLayerType.PopTip);
    this._uiMgr?.getView(this.view)?.blockTouch(isBlocked, text);
  }
}
