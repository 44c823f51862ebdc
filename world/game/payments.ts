import { CurrencyType } from '../../src/core/enums/CurrencyType';
import { EntityType } from '../../src/data/EntityType';
import { RoleMsg } from '../../src/player/RoleMsg';
import { VipLevelTable } from '../../src/player/vip/vipTables';
import { handOut, type Payment } from '../centre/orders';
import { filled } from '../tables/filled';
import { findRole } from './accounts';
import { PlayerRole } from './role';
import type { Player } from './server/Player';
import { give } from './things';

/** For each yuan. */
const VIP_EXP = 10;

type Pack = NonNullable<Payment['pack']>;
/** Gives what hands the pack out and tells the client; nothing when the player can't have it. */
type Seller = (player: Player, pack: Pack) => (() => void) | undefined;

const sellers: Seller[] = [];

/** Whoever sells something else than ingots for money is asked for each such payment. */
export function sells(seller: Seller): void {
  sellers.push(seller);
}

// What was bought at the centre comes unasked.
handOut.push(({ roleId, price, ingots, pack }) => {
  const player = findRole(roleId)?.player;
  if (!player) return false;
  const sold = pack && sellers.map(seller => seller(player, pack)).find(Boolean);
  if (pack && !sold) return false;
  const { vip } = player.get(PlayerRole);
  vip.exp += price * VIP_EXP;
  vip.pay.payAmount += price;
  const levels = filled(VipLevelTable);
  while (vip.exp >= (levels.get(vip.vipLevel + 1)?.exp ?? Number.POSITIVE_INFINITY)) vip.vipLevel++;
  const gained = ingots ? give(player, [[EntityType.Currency, CurrencyType.Diamond, ingots]]) : undefined;
  player.push(RoleMsg, 'payPush', { vipState: vip, gained });
  sold?.();
  return true;
});
