import type { RankType } from '../../data/RankType';
import { RankModule } from '../rank/RankModule';

/**
 * The player's place, for the card of a mode. A ranking that nobody has looked at yet is asked for, and the cards are
 * drawn again when it comes.
 */
export function rankLine(rankType: RankType, subType?: number, maxAge?: number): string {
  const known = () => RankModule.Ins.getRank(rankType, subType);
  if (!known()) RankModule.Ins.requestRank(rankType, subType, maxAge);
  const rank = known()?.selfEntry?.rank ?? 0;
  return rank > 0 ? `排名：${rank}` : '未上榜';
}
