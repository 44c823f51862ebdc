import { readJson } from '../../core/base/readJson';
import { DAY } from '../../core/time/calendar';
import { DurationFormat } from '../../core/time/DurationFormat';
import { ServerClock } from '../../core/time/ServerClock';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { EntityValue } from '../../net/entity/EntityValue';
import { readEntries } from '../../net/entity/RewardList';
import { MailStatus } from './MailEnum';
import type { MailInfo } from './MailMsg';
import { MailTable } from './MailTable';

// What the player sees of a mail, wherever it is shown.

export const isUnread = ({ status }: MailInfo): boolean => status === MailStatus.Unread;

/** What is attached. */
export const itemsOf = ({ attachs }: MailInfo): EntityValue[] => readEntries(attachs);
export const hasItems = (mail: MailInfo): boolean => itemsOf(mail).length > 0;

/** Its own title, else that of its template. */
export const titleOf = ({ title, key }: MailInfo): string => title || MailTable.get(key)?.title || '';

/** The day on which it was sent, by the server's calendar, in a pattern such as "M月d日". */
export const sendDate = ({ sendTime }: MailInfo, pattern: string): string =>
  DurationFormat.formatTime(ServerClock.Ins.toZone(sendTime) * 1000, pattern);

export function expiryText({ expireTime }: MailInfo): string {
  if (!expireTime) return '无限期';
  const left = expireTime - TimeMgr.Ins.serverTime();
  return left > 0 ? `剩余${Math.floor(left / DAY)}天` : '已过期';
}

/** The player who wrote it; nothing for mails of the game. */
export const senderOf = ({ uuid, ext }: MailInfo): { sender?: number; senderName?: string } =>
  readJson(ext, `The sender of mail ${uuid}`) ?? {};
