import { DAY } from '../../../src/core/time/calendar';
import type { Sent } from '../../../src/net/message/message';
import type { BattleReport } from '../../../src/net/records/BattleReport';
import { MatchResult, SeasonState } from '../../../src/season/war/QualifyingEnum';
import { QualifyingTierTable } from '../../../src/season/war/qualifyingTables';
import { seasonAt, winsNeeded } from '../../../src/season/war/seasonWarRules';
import { now } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { isPlayed } from '../neighbours';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';

/** Where those who play here begin: there is something above them and below. */
const FIRST_LEVEL = 5;
/** Seconds of income that they find there. */
const FIRST_INCOME = 2 * 3600;
/** Made-up players climb one of ours for so many of theirs. */
const LEVELS = 7;
const REPORTS = 30;
/** For a victory, and for a defeat. */
const GAIN = 30;
const LOSS = 10;

const seasonTime = () => settingOf<[first: number, open: number, rest: number]>('QualifyingSeasonTime');
export const isSeasonOpen = () => seasonAt(now(), ...seasonTime()).state === SeasonState.Open;

/** Counts them. */
function season(): number {
  const [first, open, rest] = seasonTime();
  return Math.floor((now() - first) / ((open + rest) * DAY));
}

/** Beyond the table there are only more stars. */
function tierAt(level: number) {
  const tiers = filled(QualifyingTierTable);
  return tiers.get(Math.min(level, tiers.store.length));
}

type Report = Sent<typeof BattleReport>;

/** How a player stands in a season. */
class Standing {
  readonly season = season();
  level: number;
  hLevel: number;
  score: number;
  incomeTime = now() - FIRST_INCOME;
  records: readonly Report[] = [];
  tierRewardIds: number[] = [];
  promoteResults: MatchResult[] = [];

  constructor(player: Player) {
    const { level } = player.get(PlayerRole).info;
    this.level = isPlayed(player.roleId) ? FIRST_LEVEL : 1 + Math.floor(level / LEVELS);
    this.hLevel = this.level;
    this.score = 100 * this.level + (isPlayed(player.roleId) ? 0 : level);
  }

  get tier() {
    return tierAt(this.level);
  }

  goTo(level: number): void {
    this.level = Math.max(1, level);
    this.hLevel = Math.max(this.hLevel, this.level);
    this.promoteResults = [];
  }

  /** A game of the promotion, or a star more or less. Nobody falls out of their group. */
  play(hasWon: boolean): void {
    this.score = Math.max(0, this.score + (hasWon ? GAIN : -LOSS));
    const { promoteGames = 0, promoteTo = 0 } = this.tier ?? {};
    if (promoteGames) this.playForPromotion(hasWon, promoteGames, promoteTo);
    else if (hasWon) this.goTo(this.level + 1);
    else this.loseStar();
  }

  private playForPromotion(hasWon: boolean, games: number, promoteTo: number): void {
    this.promoteResults.push(hasWon ? MatchResult.Succ : MatchResult.Fail);
    const count = (result: MatchResult) => this.promoteResults.filter(each => each === result).length;
    if (count(MatchResult.Succ) >= winsNeeded(games)) this.goTo(promoteTo);
    else if (count(MatchResult.Fail) > games - winsNeeded(games)) this.loseStar();
  }

  note(record: Report): void {
    this.records = [...this.records, record].slice(-REPORTS);
  }

  private loseStar(): void {
    const isInGroup = tierAt(this.level - 1)?.group === this.tier?.group;
    this.goTo(isInGroup ? this.level - 1 : this.level);
  }
}

/** Each season begins anew. */
class Seasons {
  private latest?: Standing;

  constructor(private readonly player: Player) {}

  get standing(): Standing {
    if (this.latest?.season !== season()) this.latest = new Standing(this.player);
    return this.latest!;
  }
}

/** What begins anew each day. */
export class WarDay {
  todayChallenges = 0;
  leftChallenges = settingOf('QualifyingDailyChallenges');
  boughtChallenges = 0;
  dailyRewardIds: number[] = [];
  /** Given today, by player. */
  thumbsUps: Record<number, number> = {};
}

export const standingOf = (player: Player): Standing => player.get(Seasons).standing;
