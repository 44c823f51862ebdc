import { ResPath } from '../../../core/res/ResPath';
import { RankType } from '../../../data/RankType';
import type { RankEntry } from '../../../net/records/RankEntry';
import { HallTopStyle } from '../../HallTopStyle';

export type RaceConfig = readonly (readonly [rankType: RankType, reserved: unknown, desc: string])[];

/** How a race is dressed. */
interface RaceLook {
  top: HallTopStyle;
  /** Of the paper on which the places stand, behind the first three. */
  tone: string;
}

const looks: { readonly [type in RankType]?: RaceLook } = {
  [RankType.SummonRaceRank]: { top: HallTopStyle.Normal, tone: 'light' },
  [RankType.CharmRaceRank]: { top: HallTopStyle.Purple, tone: 'light_purple' },
};

export const raceLook = (rankType = 0): RaceLook =>
  looks[rankType as RankType] ?? { top: HallTopStyle.Normal, tone: 'light' };

const medals: Readonly<Record<number, string>> = { 1: 'light_gold', 2: 'light_cyan', 3: 'light_orange' };

export const paperOf = ({ rank }: RankEntry, { tone }: RaceLook): string =>
  ResPath.commonPath(`row_${medals[rank] ?? tone}`);
