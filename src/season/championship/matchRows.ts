import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { type HighPVPStageType, HOUR } from './championshipClock';
import type { Match, RecordsAnswer, TeamPair, TeamResult } from './HighPVPMsg';

/** A match as one of its two players sees it: they stand on the left, and are the challenger in all that it holds. */
export interface MatchRow {
  leftPlayer?: PlayerBrief;
  rightPlayer?: PlayerBrief;
  leftRank?: number;
  rightRank?: number;
  stage: HighPVPStageType;
  /** Of the group stage, from 1. */
  round: number;
  /** Server seconds. */
  battleDt: number;
  teamHeroList: TeamPair[];
  teamBattleRecords: TeamResult[];
  /** Nothing before the match. */
  battleResult?: BattleResult;
}

/** Later rounds of the group stage are shown so many seconds before they begin. */
const PREVIEW = 600;

/** In the answer's order. */
export function buildMatchRows({ players = [], stages = [], playerRanks }: RecordsAnswer, viewer: number): MatchRow[] {
  const briefs = new Map(players.map(player => [String(player.roleId), player]));
  const now = TimeMgr.Ins.serverTime();
  const isShown = ({ round, battleDt }: Match) => round <= 1 || battleDt - now <= PREVIEW;
  return stages.flatMap(({ stage, records = [] }) =>
    records.filter(isShown).map((match): MatchRow => {
      const { challenger, beChallenger, battleDt, round, teamHeroList = [], teamResults = [] } = match;
      const isSwapped = String(challenger) !== String(viewer);
      const [left, right] = inOrder(isSwapped, challenger, beChallenger);
      const result = resultOf(teamResults);
      return {
        leftPlayer: briefs.get(String(left)),
        rightPlayer: briefs.get(String(right)),
        leftRank: playerRanks?.getByKey(left),
        rightRank: playerRanks?.getByKey(right),
        stage,
        round,
        battleDt,
        teamHeroList: teamHeroList.map(pair => pairSeen(pair, isSwapped)),
        teamBattleRecords: teamResults.map(team => resultSeen(team, isSwapped)),
        battleResult: isSwapped && result ? swap(result) : result,
      };
    }),
  );
}

/** Who has won more teams; as many are a defeat. */
export function resultOf(results: readonly TeamResult[] = []): BattleResult | undefined {
  if (!results.length) return undefined;
  const count = (wanted: BattleResult) => results.filter(({ result }) => result === wanted).length;
  return count(BattleResult.Win) > count(BattleResult.Lose) ? BattleResult.Win : BattleResult.Lose;
}

/** As the bracket of a group shows it: an hour after the match, and every team that hasn't won counts as lost. */
export function scheduleResult({ battleDt, teamResults = [] }: Match): BattleResult {
  const isOver = battleDt > 0 && TimeMgr.Ins.serverTime() - battleDt >= HOUR;
  if (!isOver || !teamResults.length) return BattleResult.Draw;
  const won = teamResults.filter(({ result }) => result === BattleResult.Win).length;
  return won > teamResults.length - won ? BattleResult.Win : BattleResult.Lose;
}

/** For the other side. A draw becomes 0. */
const swap = (result: BattleResult): BattleResult => BattleResult.Draw - result;

const inOrder = <T>(isSwapped: boolean, a: T, b: T): [T, T] => (isSwapped ? [b, a] : [a, b]);

// Copies, which a window may change. By name, since a spread loses what the server has left out.

function pairSeen(pair: TeamPair, isSwapped: boolean): TeamPair {
  const [challengerTeam, beChallengerTeam] = inOrder(isSwapped, pair.challengerTeam, pair.beChallengerTeam);
  const [challengerHidden, beChallengerHidden] = inOrder(isSwapped, pair.challengerHidden, pair.beChallengerHidden);
  return { teamId: pair.teamId, challengerTeam, beChallengerTeam, challengerHidden, beChallengerHidden };
}

function resultSeen(team: TeamResult, isSwapped: boolean): TeamResult {
  const [challengerHurt, beChallengerHurt] = inOrder(isSwapped, team.challengerHurt, team.beChallengerHurt);
  const result = isSwapped ? swap(team.result) : team.result;
  return { teamId: team.teamId, battleUuid: team.battleUuid, result, challengerHurt, beChallengerHurt };
}
