import { RoleModule } from '../RoleModule';
import { VipLevelTable } from './vipTables';

/** What the player still needs for the next VIP level. */
export function nextVipText(): string {
  const { vipLevel, exp } = RoleModule.Ins.vip;
  const next = VipLevelTable.get(vipLevel + 1);
  return next ? `升级到VIP${vipLevel + 1}还需${Math.ceil(next.exp - exp)}经验` : '已满级';
}
