import { VirtualCell } from '../../ui/list/virtual/VirtualCell';
import { MailItem } from './MailItem';
import type { MailInfo } from './MailMsg';

/** A row of the mail box. What it looks like is up to the `MailItem` on its node. */
export class MailListCell extends VirtualCell<MailInfo> {
  private readonly mail = this.c('mail', MailItem);

  override redraw(): void {
    this.mail.data = this.data;
  }
}
