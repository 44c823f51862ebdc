import { Dictionary } from '../../core/collections/Dictionary';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { ChatChannel } from '../../data/ChatChannel';
import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';

const STORAGE = 'chatUnread';

/** What each dot counts. The one of the main screen is lit by the guild alone. */
const dots = [
  [RedDotKey.ChatMain, ChatChannel.GuildChannel],
  [RedDotKey.ChatWorld, ChatChannel.WorldChannel],
  [RedDotKey.ChatGuild, ChatChannel.GuildChannel],
  [RedDotKey.ChatCrossServer, ChatChannel.CrossServerChannel],
] as const;

/** How many messages of each channel the player has not seen yet. The device remembers it. */
export class ChatUnread {
  private counts = new Dictionary<number, number>();

  start(): void {
    this.counts = UserCacheMgr.Ins.getData(STORAGE) ?? new Dictionary();
    for (const [key, channel] of dots) RedDotMgr.Ins.registerDotCheck(key, () => this.of(channel));
    this.refreshDots();
  }

  of(channel: number): number {
    return this.counts.getByKey(channel) ?? 0;
  }

  set(channel: number, count: number): void {
    if (count === this.of(channel)) return;
    this.counts.put(channel, count);
    UserCacheMgr.Ins.setData(STORAGE, this.counts);
    this.refreshDots();
  }

  private refreshDots(): void {
    for (const [key] of dots) RedDotMgr.Ins.refreshDot(key);
  }
}
