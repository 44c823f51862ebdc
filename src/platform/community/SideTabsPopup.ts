import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { TabBar } from '../../ui/widgets/TabBar';
import type { TabRecord } from '../../ui/widgets/TabItem';

export interface SideTab extends TabRecord {
  index: number;
  /** Registered name of what it shows. */
  view: string;
}

/** Base of windows with tabs down their side. They open at the first one. */
export abstract class SideTabsPopup extends PopupView {
  protected readonly host = this.c('host', SubViewHost);
  readonly tabBar = this.c('tabBar', TabBar);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** Those that the host offers now. */
  protected abstract listTabs(): readonly SideTab[];

  protected override onInit(): void {
    super.onInit();
    this.tabBar.onSelect = (_, tab) => this.showTab(tab as SideTab | undefined);
  }

  override onOpen(): void {
    const tabs = this.listTabs();
    this.tabBar.selectedIndex = tabs[0]?.index ?? TabBar.NONE;
    this.tabBar.setData(tabs);
    this.showTab(tabs[0]);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected showTab(tab: SideTab | undefined): void {
    if (!tab) this.host.closeView(this.host.getCurrent()?.name ?? '');
    else if (!this.host.isOpen(tab.view)) this.host.open(tab.view);
  }
}
