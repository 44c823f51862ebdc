import type { PlayerBrief } from '../../../net/records/PlayerBrief';
import type { RankEntry } from '../../../net/records/RankEntry';
import type { Things } from '../item/ItemGrid';
import type { TabConfig } from '../tab/tabPort';

export interface RankAnswer {
  /** Above 0 the server refuses, and says nothing else. */
  err?: number;
  /** Of the player, or of the player's guild. */
  selfEntry?: RankEntry;
  ranks?: readonly RankEntry[];
  /** Settlement period: `RankRewardTable` may have other rewards for each. */
  refreshDt?: number | bigint;
}

/** Places behind it are not told apart. */
export const LAST_PLACE = 200;

/** Places that get the same. */
export interface RankBand {
  rankUpper: number;
  rankLower: number;
  /** In place of their numbers. */
  fixText?: string;
  rewards: Things;
}

export enum RankRowKind {
  /** On the podium. */
  Top3 = 0,
  Other = 1,
  Self = 2,
}

export interface RewardRow {
  /** What it takes. */
  desc: string;
  rewards: Things;
}

/** How a place in a ranking is shown. */
export interface RankLook {
  showServerNum?: boolean;
  /** Without it the value is shortened as other numbers are. */
  formatKeyFunc?(value: number | bigint, kind: RankRowKind): string;
  /** Markup for a line of its own. */
  decorateRichTextFunc?(entry: RankEntry): string;
  /** Path of a picture: whether the place is better than before. */
  decorateRiseFunc?(entry: RankEntry): string | undefined;
  /** Instead of the player's card. */
  headClickFunc?(player: PlayerBrief): void;
}

/** One tab of a ranking board. Each of its views reads what concerns it. */
export interface RankBoardEntry extends TabConfig, RankLook {
  rankType?: number;
  /** Of the lists of one type, say the activity's. */
  rankSubType?: number;
  /** What is compared. */
  rankTypeTxt?: string;
  /** Seconds that an answer stays good. */
  maxAge?: number;
  getMaxAge?(): number | undefined;
  requestFunc?(rankType: number, subType: number, onAnswer: (answer?: RankAnswer) => void): void;

  // The ranking itself
  getTitle?(): string;
  /** Picture behind the title. */
  getBgPath?(): string;
  hideSelfFunc?(answer: RankAnswer): boolean;
  /** The player's own place gets a button. */
  showCheckFunc?(): void;
  /** In place of a request: it hands the answer over, or for rewards gives them. */
  dataProvider?(onAnswer: (answer?: RankAnswer) => void): { selfRank: number; bands: readonly RankBand[] } | undefined;

  // Rewards
  titleStr?: string;
  tipStr?: string;
  topRewardTxt?: string;
  getTopRewards?(): Things;
  /** Titles of the two columns. */
  titleBar?: readonly string[];
  createRewardList?(): readonly RewardRow[];
}
