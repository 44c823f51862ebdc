import { FriendMsg } from '../../../src/social/friend/FriendMsg';
import { now } from '../../clock';
import { settingOf } from '../../tables/filled';
import type { Player } from '../server/Player';

/** Beyond it, only bought stamina adds up. */
const FULL = 10;

/** 体力: what tributes and spirit servants cost. It comes back, point by point. */
class Stamina {
  power = FULL;
  /** Since when the next point is on its way; 0 while it is full. */
  recoverDt = 0;

  recover(): this {
    const pace = settingOf('canPowerRecoverTime');
    if (this.power >= FULL) this.recoverDt = 0;
    else {
      this.recoverDt ||= now();
      const gained = Math.min(FULL - this.power, Math.floor((now() - this.recoverDt) / pace));
      this.power += gained;
      this.recoverDt = this.power < FULL ? this.recoverDt + gained * pace : 0;
    }
    return this;
  }
}

/** The first ones of a day are cheap, and soon over. */
export class StaminaToday {
  buyNum = 0;
  /** Occupied tributes. */
  occupyNum = 0;
}

/** As the client has it. */
export function staminaOf(player: Player) {
  const { power, recoverDt } = player.get(Stamina).recover();
  return { power, recoverDt, ...player.today(StaminaToday) };
}

export function addStamina(player: Player, num: number): void {
  player.get(Stamina).recover().power += num;
}

/** What who has too little of it is told. */
export const TIRED = { err: 11601 };

/** Takes it and tells the client. False when the player has too little. */
export function spendStamina(player: Player, num: number): boolean {
  const stamina = player.get(Stamina).recover();
  if (stamina.power < num) return false;
  stamina.power -= num;
  stamina.recover();
  player.push(FriendMsg, 'staminaPush', { powerInfo: staminaOf(player) });
  return true;
}
