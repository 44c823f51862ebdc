import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import type { RedPacket, RedPackets } from '../../../src/guild/redPackets';
import { Membership } from '../guild/Guilds';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';

/** Each day these, one after the other: diamonds, or coins of the guild. */
const packets: readonly RedPacket[] = [
  { rewards: [[1, 1, 50]] },
  { rewards: [[1, 4, 40]] },
  { rewards: [[1, 1, 60]] },
  { rewards: [[1, 4, 70]] },
];

class PacketsToday {
  taken = 0;
}

/** Another member has given each of them. */
function dataOf(player: Player): RedPackets {
  const others = [...(player.get(Membership).guild?.members.keys() ?? [])].filter(id => id !== player.roleId);
  const { taken } = player.today(PacketsToday);
  if (!others.length) return {};
  return { redPacketTotal: packets.length, redPacketTaken: taken, roleId: others[taken % others.length]! };
}

offer<readonly RedPacket[], RedPackets>(EATYE.Act380, {
  config: packets,
  dataOf,
  act(player) {
    const { redPacketTotal = 0, redPacketTaken = 0 } = dataOf(player);
    if (redPacketTaken >= redPacketTotal) return undefined;
    player.today(PacketsToday).taken++;
    return { reward: give(player, packets[redPacketTaken]!.rewards as Thing[]) };
  },
});
