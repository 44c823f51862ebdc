import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { ActModule } from '../ActModule';

/** [code, …, …, …, how much progress it takes] */
type StageRow = readonly [code: number, _1: unknown, _2: unknown, _3: unknown, need: number];

const storageKey = (id: number) => `reachedStages${id}`;

/** Codes of the stages that the player had reached when they last looked at the activity. */
export const reachedStages = (id: number): readonly number[] => UserCacheMgr.Ins.getData(storageKey(id)) ?? [];

/** The player has looked at the activity: only stages that are reached from now on are news. */
export function saveReachedStages(id: number): void {
  const rows = ActModule.Ins.getInfo<[unknown, StageRow[]?]>(id)?.config?.[1];
  const data = ActModule.Ins.getData<{ groupCount?: number }>(id);
  if (!rows || !data) return;
  const reached = rows.filter(([, , , , need]) => need <= (data.groupCount ?? 0)).map(([code]) => code);
  UserCacheMgr.Ins.setData(storageKey(id), reached);
  ActModule.Ins.refreshDot(id);
}
