import { ResPath } from '../../core/res/ResPath';
import { configOf } from '../../core/tables/configOf';
import type { GuildBrief } from '../../net/records/GuildBrief';
import { lanes } from '../GuildWarConst';

/** How much stronger the loser must have been, in percent. */
const upsetPercent = configOf('GuildWarUpsetPercent', 0);

interface Feat {
  text: string;
  color: number;
  icon: string;
}

const UPSET: Feat = { text: '以弱胜强', color: 0x6be3b4, icon: ResPath.commonPath('arrow_rise') };
const SWEEP: Feat = { text: '大获全胜', color: 0xecff6c, icon: ResPath.uiPath('war/war_cup_gold') };

/** What is worth telling of a guild's victory. `score` are the lanes that it has won. */
export function featOf(
  winner: Pick<GuildBrief, 'power'>,
  loser: Pick<GuildBrief, 'power'>,
  score: number,
): Feat | undefined {
  if (score === lanes.length) return SWEEP;
  const [own, other] = [Number(winner.power), Number(loser.power)];
  return ((other - own) / other) * 100 > upsetPercent() ? UPSET : undefined;
}
