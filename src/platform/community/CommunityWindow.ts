import { UIMgr } from '../../ui/view/UIMgr';
import { ViewEventType } from '../../ui/view/ViewEventType';
import type { CommunityPanel } from './CommunityPanel';
import { placeHostButton, showHostButton } from './hostCommunity';
import { SideTabsPopup } from './SideTabsPopup';

/** Base of the windows over which the host may lay its own button: their tabs are `CommunityPanel`s. */
export abstract class CommunityWindow extends SideTabsPopup {
  /** Where the button goes. */
  private readonly btn_go = this.g('btn_go');

  protected override onShow(): void {
    super.onShow();
    this.listen(UIMgr.Ins, ViewEventType.Open, this.syncHostButton);
    this.listen(UIMgr.Ins, ViewEventType.Close, this.syncHostButton);
  }

  protected override onOpened(): void {
    const { width, height } = this.btn_go;
    placeHostButton(this.btn_go.toWorld({ x: -width / 2, y: height / 2 }));
  }

  protected override onHide(): void {
    super.onHide();
    showHostButton(false);
  }

  private syncHostButton(): void {
    const panel = this.host.getCurrent() as CommunityPanel | undefined;
    if (panel?.isShown) panel.syncHostButton();
  }
}
