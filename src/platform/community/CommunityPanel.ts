import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { showHostButton } from './hostCommunity';

/** Base of what stands under the tabs of a `CommunityWindow`. */
export abstract class CommunityPanel<Args = undefined> extends View<Args> {
  override fitToSafeArea = false;

  /** The host's button may lie where the panel has its own. */
  protected get wantsHostButton(): boolean {
    return false;
  }

  /** Whenever something else may lie above the panel, or nothing any more. */
  syncHostButton(): void {
    showHostButton(this.wantsHostButton && this.isOnTop() && !UIMgr.Ins.isOpen('FastPushView'));
  }

  protected override onShow(): void {
    super.onShow();
    this.syncHostButton();
  }

  protected override onHide(): void {
    super.onHide();
    showHostButton(false);
  }

  private isOnTop(): boolean {
    const window = UIMgr.Ins.getTopView(ViewLayerType.Window)?.root;
    let node = this.root;
    while (node && node !== window) node = node.parent;
    return node !== undefined;
  }
}
