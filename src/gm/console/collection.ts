import { List } from '../../core/collections/List';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import type { GMCommandItem } from './GMCommandItem';

/** The page with the commands that testers keep at hand. */
export const COLLECTION = '收藏';
/** For all who play on this device. */
const KEY = 'test';

export const collected = (): List<GMCommandItem> => UserCacheMgr.Ins.getGlobal(KEY) ?? new List();

export const isCollected = ({ name }: GMCommandItem): boolean => collected().some(item => item.name === name);

export const collect = (item: GMCommandItem): void => UserCacheMgr.Ins.setGlobal(KEY, collected().add(item));

export const discard = ({ name }: GMCommandItem): void =>
  UserCacheMgr.Ins.setGlobal(
    KEY,
    collected().filter(item => item.name !== name),
  );
