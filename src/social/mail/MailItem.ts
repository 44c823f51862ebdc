import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { ResPath } from '../../core/res/ResPath';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import { escapeMarkup, plainText } from '../../engine/text/markup';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import { MailModule } from './MailModule';
import type { MailInfo } from './MailMsg';
import { MailTable } from './MailTable';
import { buildBody } from './mailBody';
import { expiryText, hasItems, isUnread, itemsOf, sendDate, senderOf, titleOf } from './mailLook';

/** Characters of the text. */
const PREVIEW = 30;

/** How a mail looks: its prefab binds nodes to the methods that say what they show. With `touchable`, a tap opens it. */
@RegisterClass('MailItem')
export class MailItem extends BaseItem<MailInfo> {
  /** These two are for the status. */
  @field unreadColor = Color.fromHex('#b06131');
  @field readColor = Color.fromHex('#816338');

  iconSource() {
    return { source: ResPath.uiPath(isUnread(this.data) ? 'mail/letter_red' : 'mail/letter_grey') };
  }

  statusLook() {
    return isUnread(this.data)
      ? { string: '邮件未读', color: this.unreadColor }
      : { string: '邮件已读', color: this.readColor };
  }

  /** Nothing for a mail whose template is missing. */
  titleText() {
    const { data } = this;
    return { string: MailTable.get(data.key) ? `${sendDate(data, 'M月d日')}  ${titleOf(data)}` : '' };
  }

  lb_time() {
    return { string: expiryText(this.data) };
  }

  /** Where things are attached, they take its place. */
  previewText() {
    const text = [...plainText(buildBody(this.data)).replace(/\s+/g, ' ')];
    const string = text.length > PREVIEW ? `${text.slice(0, PREVIEW).join('')}...` : text.join('');
    return { string, active: !hasItems(this.data) };
  }

  attachItems() {
    const items = itemsOf(this.data);
    return { items, active: items.length > 0 };
  }

  /** As markup: who wrote it, and below that when. */
  senderText() {
    const { data } = this;
    const sender = escapeMarkup(senderOf(data).senderName ?? '系统管理员');
    return { string: `${sender}<br/>${sendDate(data, 'MM月dd日')} <color=#b06131>${expiryText(data)}</color>` };
  }

  openDetail(): void {
    UIMgr.Ins.open('MailDetailView', ViewLayerType.Window, { uuid: this.data.uuid });
  }

  claimMail(): void {
    MailModule.Ins.readMail(this.data.uuid);
  }

  override onTouch(): void {
    this.openDetail();
  }
}
