import type { Thing } from '../../../src/bag/item/ItemTable';
import { CurrencyType } from '../../../src/core/enums/CurrencyType';
import { EntityType } from '../../../src/data/EntityType';
import { ItemChangeReason } from '../../../src/data/ProtoEnum';
import { RoleMsg } from '../../../src/player/RoleMsg';
import { gifts, WELCOME_CODE } from '../../centre/redeem';
import { findRole } from '../boot/accounts';
import { give } from '../things';

const codes = new Map<string, readonly Thing[]>([
  [
    WELCOME_CODE,
    [
      [EntityType.Currency, CurrencyType.Diamond, 200],
      [EntityType.Item, 30000001, 10],
    ],
  ],
]);

/** The codes that a player has used. */
class Redeemed {
  readonly codes = new Set<string>();
}

gifts.handOut = (roleId, text) => {
  const code = text.toUpperCase();
  const things = codes.get(code);
  const player = findRole(roleId)?.player;
  if (!things || !player) return '兑换码无效';
  const redeemed = player.get(Redeemed);
  if (redeemed.codes.has(code)) return '兑换码已使用';
  redeemed.codes.add(code);
  player.push(RoleMsg, 'rewardPush', { rewardSource: ItemChangeReason.Redeem, gained: give(player, things) });
  return undefined;
};
