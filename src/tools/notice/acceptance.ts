import { NoticeAgreementType } from '../../boot/config/NoticeAgreementType';
import { AgentMgr } from '../../boot/login/AgentMgr';
import { CacheValue } from '../../core/storage/CacheValue';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';

// What each account has agreed to is kept on the device: one bit for each agreement, by its `NoticeAgreementType`.

const KEY = 'acceptMask_';

/** All that a player has to accept. */
export const agreements: readonly NoticeAgreementType[] = [NoticeAgreementType.User, NoticeAgreementType.Privacy];

const storageKey = () => KEY + AgentMgr.Ins.account;

function acceptMask(): number {
  const stored = UserCacheMgr.Ins.getGlobal<CacheValue>(storageKey());
  return Number.parseInt(stored?.data ?? '', 10) || 0;
}

/** Whether the account has agreed to everything. */
export function hasAccepted(): boolean {
  const mask = acceptMask();
  return agreements.every(kind => mask & (1 << kind));
}

export function accept(kinds: readonly NoticeAgreementType[]): void {
  const mask = kinds.reduce((bits, kind) => bits | (1 << kind), acceptMask());
  UserCacheMgr.Ins.setGlobal(storageKey(), Object.assign(new CacheValue(), { data: String(mask), kind: 'number' }));
}
