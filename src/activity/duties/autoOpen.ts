import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { EATYE } from '../../data/EATYE';
import { ActModule } from '../ActModule';

const autoOpenIds: readonly number[] = [EATYE.Act345];
const STORAGE_KEY = 'autoOpenedActs';

/** Some activities open by themselves, once for each player. */
export function checkAutoOpen(): void {
  const opened = UserCacheMgr.Ins.getData<number[]>(STORAGE_KEY) ?? [];
  for (const id of autoOpenIds) {
    if (opened.includes(id) || !ActModule.Ins.isOpen(id)) continue;
    opened.push(id);
    UserCacheMgr.Ins.setData(STORAGE_KEY, opened);
    ActModule.Ins.openAct(id);
  }
}
