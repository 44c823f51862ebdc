import { RoleMsg } from '../../src/player/RoleMsg';
import { answers } from './server/answers';

/** Currencies that the game counts. */
const CurrencyCount = 22;

/** The player's role, once they have entered the game. */
export class PlayerRole {
  info = { roleId: 0, name: '', level: 1, exp: 0, power: 0, createTime: 0 };
  /** By currency, from 1. */
  currencies: number[] = Array(CurrencyCount).fill(0);
  vip = { vipLevel: 0, exp: 0, vipGifts: '{}', pay: { payValue: 0, record: '{}', payAmount: 0 } };
}

export const role = answers(RoleMsg, {
  roleQuery(_request, player) {
    const { info, currencies, vip } = player.get(PlayerRole);
    return { info, counters: { currencies }, vip };
  },
});
