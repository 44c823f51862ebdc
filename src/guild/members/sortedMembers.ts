import type { GuildMember } from '../GuildMsg';

/** Who is there comes first, by position and power; then the others, who left last before who left long ago. */
export const sortedMembers = (members: readonly GuildMember[]): GuildMember[] => [...members].sort(compare);

function compare(a: GuildMember, b: GuildMember): number {
  const [awayA, awayB] = [leftAt(a), leftAt(b)];
  if (awayA && awayB) return awayB - awayA;
  if (awayA || awayB) return awayA ? 1 : -1;
  return b.position - a.position || powerOf(b) - powerOf(a);
}

const leftAt = ({ player }: GuildMember) => Number(player?.offlineDt ?? 0);
const powerOf = ({ player }: GuildMember) => Number(player?.power ?? 0);
