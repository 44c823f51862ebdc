import { CurrencyType } from '../../../src/core/enums/CurrencyType';
import { EntityType } from '../../../src/data/EntityType';
import { port } from '../../../src/engine/port';
import { RoleMsg } from '../../../src/player/RoleMsg';
import { VipLevelTable } from '../../../src/player/vip/vipTables';
import { type Payment, shop } from '../../centre/orders';
import { filled } from '../../tables/filled';
import { findRole } from '../boot/accounts';
import { Deed, did } from '../deeds';
import { Heroes } from '../hero/heroes';
import type { Player } from '../server/Player';
import { give } from '../things';
import { PlayerRole } from './role';

/** For each yuan. */
const VIP_EXP = 10;

type Pack = NonNullable<Payment['pack']>;
/** Gives what hands the pack out and tells the client; nothing when the player can't have it. */
type Seller = (player: Player, pack: Pack) => (() => void) | false | undefined;

const sellers = port(new Map<number, Seller>());

/**
 * The activity sells something for money. `packGoods` has the goods for each price.
 *
 *     sells(EATYE.NewRole, (player, { code }) => canBuy(player, code) && (() => player.push(ActMsg, …)));
 */
export function sells(activity: number, seller: Seller): void {
  sellers.set(activity, seller);
}

// What was bought at the centre comes unasked.
shop.handOut = ({ roleId, price, ingots, pack }) => {
  const player = findRole(roleId)?.player;
  if (!player) return false;
  const sold = pack && sellers.get(pack.activity)?.(player, pack);
  if (pack && !sold) return false;
  const { vip } = player.get(PlayerRole);
  vip.exp += price * VIP_EXP;
  vip.pay.payAmount += price;
  const levels = filled(VipLevelTable);
  const { vipLevel } = vip;
  while (vip.exp >= (levels.get(vip.vipLevel + 1)?.exp ?? Number.POSITIVE_INFINITY)) vip.vipLevel++;
  const gained = ingots ? give(player, [[EntityType.Currency, CurrencyType.Diamond, ingots]]) : undefined;
  player.push(RoleMsg, 'payPush', { vipState: vip, gained });
  if (vip.vipLevel > vipLevel) player.get(Heroes).onAllGrown();
  if (sold) sold();
  did(player, Deed.MoneyPaid, price);
  return true;
};
