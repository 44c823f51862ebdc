import { Dictionary } from '../../core/collections/Dictionary';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { TeamUpType } from './TeamUpEnum';

type Marks = Dictionary<number, number>;

/** Seconds in which nobody is invited again. */
const LASTS = 60;

const storageKey = (type: TeamUpType) => `teamInvited${type}`;
const isFresh = (since = 0) => TimeMgr.Ins.serverTime() - since < LASTS;

/** When the player invited whom, in server seconds. The device remembers it. */
const marksOf = (type: TeamUpType): Marks => UserCacheMgr.Ins.getData(storageKey(type)) ?? new Dictionary();

export const isInvited = (type: TeamUpType, roleId: number): boolean => isFresh(marksOf(type).getByKey(roleId));

export function markInvited(type: TeamUpType, roleId: number): void {
  const marks: Marks = new Dictionary();
  marksOf(type).foreach((since, id) => {
    if (isFresh(since)) marks.put(id, since);
  });
  marks.put(roleId, TimeMgr.Ins.serverTime());
  UserCacheMgr.Ins.setData(storageKey(type), marks);
}
