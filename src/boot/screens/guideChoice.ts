import { GuideSkipCache } from '../../core/storage/GuideSkipCache';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';

const KEY = 'GuideSkipCache';
const WITH = 1;
const WITHOUT = 2;

/** Whether the player wants the tutorial; undefined as long as nobody has been asked. */
export function guideChoice(): boolean | undefined {
  const choice = UserCacheMgr.Ins.getGlobal<GuideSkipCache>(KEY)?.choice;
  return choice ? choice === WITH : undefined;
}

export function chooseGuide(isWanted: boolean): void {
  const record = Object.assign(new GuideSkipCache(), { choice: isWanted ? WITH : WITHOUT });
  UserCacheMgr.Ins.setGlobal(KEY, record);
}
