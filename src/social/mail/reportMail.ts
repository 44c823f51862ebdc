import { ShareSource } from '../../data/GameConst';
import { reportText } from '../chat/reportText';
import type { MailInfo } from './MailMsg';
import { senderOf, titleOf } from './mailLook';

export function reportMail(mail: MailInfo): void {
  const { sender, senderName = titleOf(mail) } = senderOf(mail);
  reportText({ sender, senderName, source: ShareSource.Mail, content: mail.content });
}
