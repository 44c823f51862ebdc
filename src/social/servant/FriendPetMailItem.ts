import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import { plainText } from '../../engine/text/markup';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { PetMailStatus } from './FriendPetEnum';
import type { PetMail } from './FriendPetMsg';
import { FriendPetRecordText } from './FriendPetRecordText';
import { formatText, type PartyNames } from './petMarkup';

const statusLooks = {
  [PetMailStatus.Unread]: { string: '邮件未读', color: Color.fromHex('#c82929'), icon: 'mail/letter_red' },
  [PetMailStatus.Read]: { string: '邮件已读', color: Color.fromHex('#295348'), icon: 'mail/letter_grey' },
};

/** A letter in the servants' box. */
@RegisterClass('FriendPetMailItem')
export class FriendPetMailItem extends BaseItem<{ mail: PetMail }> {
  @field letter!: GameSprite;
  @field mailTitle!: GameLabel;
  @field preview!: GameLabel;
  @field status!: GameLabel;
  @field leftTime!: GameLabel;

  override onRefresh(): void {
    const { mail } = this.data;
    const { title, text } = textOf(mail);
    const { string, color, icon } = statusLooks[mail.status] ?? statusLooks[PetMailStatus.Read];
    this.letter.source = ResPath.uiPath(icon);
    this.mailTitle.string = title;
    this.preview.string = `    ${plainText(formatText(text, namesOf(mail)))}`;
    this.status.string = string;
    this.status.node.color = color;
    this.leftTime.string = FriendPetRecordText.expireText(mail);
  }

  override onTouch(): void {
    const { uuid, expireDt } = this.data.mail;
    if (!uuid) return;
    if (expireDt <= TimeMgr.Ins.serverTime()) toast.show('邮件已过期');
    else UIMgr.Ins.open('FriendPetMailPopup', ViewLayerType.Window, { uuid });
  }
}

/** As the player reads it, with gaps for the names. */
export const textOf = (mail: PetMail) =>
  FriendPetRecordText.mailText(mail.kind, mail.battleResult, FriendPetRecordText.mailViewer(mail));

export const namesOf = ({ master, pet, otherParty }: PetMail): PartyNames => ({
  masterName: master?.name,
  petName: pet?.name,
  otherName: otherParty?.name,
});
