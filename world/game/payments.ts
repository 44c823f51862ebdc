import { CurrencyType } from '../../src/core/enums/CurrencyType';
import { EntityType } from '../../src/data/EntityType';
import { RoleMsg } from '../../src/player/RoleMsg';
import { VipLevelTable } from '../../src/player/vip/vipTables';
import { onPaid } from '../centre/orders';
import { filled } from '../tables/filled';
import { findRole } from './accounts';
import { PlayerRole } from './role';
import { give } from './things';

/** For each yuan. */
const VIP_EXP = 10;

// What was bought at the centre comes unasked.
onPaid.push(({ roleId, price, ingots }) => {
  const player = findRole(roleId)?.player;
  if (!player) return;
  const { vip } = player.get(PlayerRole);
  vip.exp += price * VIP_EXP;
  vip.pay.payAmount += price;
  const levels = filled(VipLevelTable);
  while (vip.exp >= (levels.get(vip.vipLevel + 1)?.exp ?? Number.POSITIVE_INFINITY)) vip.vipLevel++;
  const gained = give(player, [[EntityType.Currency, CurrencyType.Diamond, ingots]]);
  player.push(RoleMsg, 'payPush', { vipState: vip, gained });
});
