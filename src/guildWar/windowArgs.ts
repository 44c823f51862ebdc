import type { BattleResult } from '../data/BattleEnum';
import type { Decoded } from '../net/message/message';
import type { GuildBrief } from '../net/records/GuildBrief';
import type { HeroBrief } from '../net/records/Team';
import type { SLaneResult, SRoute, SWarSide } from './GuildWarMsg';

// With what the war's windows are opened.

/** `LaneReportPopup`: the three lanes of a match. */
export interface LaneReportArgs {
  records: readonly SLaneResult[];
  /** The own guild, if it is one of the two. */
  left?: SWarSide | undefined;
  /** Nobody in a round without an opponent. */
  right?: SWarSide | undefined;
  round: number;
  /** Of the current round, which may still be fought: who waits is counted here, else `waitCounts` tells. */
  live: boolean;
  /** Whether to tell how many wait. */
  showWaiting: boolean;
}

/** `GuildWarResultPopup`: how a round ended for the own guild. */
export interface ResultPopupArgs {
  round: number;
  myGuild?: GuildBrief | undefined;
  /** Nobody in a round without an opponent. */
  enemyGuild?: GuildBrief | undefined;
  battleResult: BattleResult;
  /** Lanes won and lost. */
  score: readonly [won: number, lost: number];
}

/** `RivalGuildPopup` */
export interface RivalGuildArgs {
  guild: GuildBrief;
}

/** `GuildWarRoutePopup`: a lane of the own guild. */
export interface RoutePopupArgs {
  route: SRoute;
}

/** `GuildWarRocketPopup`: where in the world the other guild's towers stand, from the top lane on. */
export interface RocketPopupArgs {
  lanePositions: readonly { x: number; y: number }[];
}

/** `LineupView`: with whom the player fights in this round. */
export interface LineupArgs {
  heroes: readonly Decoded<typeof HeroBrief>[];
  onHeroTap?(): void;
}
