import { ActModule } from '../activity/ActModule';
import { ConfigTable } from '../core/tables/ConfigTable';

/** One of those that the activity's configuration lists. */
export interface RedPacket {
  /** [kind, code, amount], …; the first one is what the preview shows. */
  readonly rewards: readonly (readonly [kind: number, code: number, num: number])[];
}

/** How the player's guild stands with its red packets. */
export interface RedPackets {
  /** All that there were, and those that are taken. */
  redPacketTotal?: number;
  redPacketTaken?: number;
  /** Who has given the last one. */
  roleId?: number;
}

/** The activity that hands them out. 0: there are none. */
export const redPacketActId = (): number => Number(ConfigTable.get('guildRedPacketAct')?.param ?? 0);

const redPackets = () => ActModule.Ins.getData<RedPackets>(redPacketActId());

export function remainingRedPackets(): number {
  const { redPacketTotal = 0, redPacketTaken = 0 } = redPackets() ?? {};
  return Math.max(redPacketTotal - redPacketTaken, 0);
}

export const redPacketSenderId = (): number => redPackets()?.roleId ?? 0;
