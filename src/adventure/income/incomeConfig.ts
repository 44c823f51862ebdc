import { ConfigUtil } from '../../core/config/ConfigUtil';

/** Of the income, in `ConfigTable`. Times are seconds. */
const keys = {
  /** What an advert brings at once, how long the next one takes, and how many there are a day. */
  adIncome: 'hangupAdSeconds',
  adPause: 'hangupAdPause',
  adLimit: 'hangupAdLimit',
  /** How many friends can help, and what each of them adds to the limit. */
  friends: 'hangupFriendNum',
  friendSeconds: 'hangupFriendSeconds',
  /** How often the open window asks for the income. */
  syncPeriod: 'hangupSyncPeriod',
} as const;

export const incomeConfig = (name: keyof typeof keys): number => ConfigUtil.getConfig(keys[name]) ?? 0;
