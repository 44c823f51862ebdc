import type { HeroBrief } from '../../../net/records/Team';
import type { TeamPair } from '../HighPVPMsg';

/** A place in a line-up, and where it lies in the picture. */
export interface HeroSlot {
  /** None: the place is empty. */
  hero?: HeroBrief;
  nodePos: readonly [x: number, y: number];
  scale: number;
  /** The hero stays covered. */
  isHide?: boolean;
  isGrey?: boolean;
}

type Lineup = TeamPair['challengerTeam'];

/** Of the left team: two heroes in front of three. */
const places = [
  [-248, 16],
  [-155, 16],
  [-278, -74],
  [-201.5, -74],
  [-125, -74],
] as const;
/** From the left team to the right one. */
const APART = 423;

const heroAt = (team: Lineup, pos: number) => team?.heroes?.find(hero => hero.pos === pos);

/** Two teams, as they stand in a battle. */
export const facing = ({ challengerTeam, beChallengerTeam }: TeamPair): HeroSlot[] =>
  places.flatMap(([x, y], i) => [
    { hero: heroAt(challengerTeam, i + 1), nodePos: [x, y], scale: 0.45 },
    { hero: heroAt(beChallengerTeam, i + 1), nodePos: [x + APART, y], scale: 0.45 },
  ]);

const rowOf = ({ teamId }: TeamPair) => 30 - 55 * (teamId - 1);

/** Several teams on each side, one below the other. */
export const inRows = (pairs: readonly TeamPair[], isCovered: boolean): HeroSlot[] =>
  pairs.flatMap(pair =>
    [1, 2, 3, 4, 5].flatMap((pos): HeroSlot[] => {
      const { challengerTeam, beChallengerTeam, challengerHidden, beChallengerHidden } = pair;
      const y = rowOf(pair);
      const [left, right] = [isCovered && challengerHidden, isCovered && beChallengerHidden];
      return [
        { hero: heroAt(challengerTeam, pos), nodePos: [50 * (pos - 1) - 287, y], scale: 0.3, isHide: left },
        { hero: heroAt(beChallengerTeam, pos), nodePos: [50 * pos + 62, y], scale: 0.3, isHide: right },
      ];
    }),
  );

/** The middle of each row that is covered. */
export const coveredRows = (pairs: readonly TeamPair[]): HeroSlot['nodePos'][] =>
  pairs.flatMap(pair => [
    ...(pair.challengerHidden ? [[-185, rowOf(pair)] as const] : []),
    ...(pair.beChallengerHidden ? [[213, rowOf(pair)] as const] : []),
  ]);

export const powerOf = (teams: readonly Lineup[]): number =>
  teams.flatMap(team => team?.heroes ?? []).reduce((sum, { power }) => sum + power, 0);
