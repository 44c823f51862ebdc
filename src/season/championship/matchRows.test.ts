import { expect, test } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { PlayerBrief } from '../../net/records/PlayerBrief';
import { HighPVPStageType, HOUR } from './championshipClock';
import { Match, type RecordsAnswer, TeamPair, TeamResult } from './HighPVPMsg';
import { buildMatchRows, resultOf, scheduleResult } from './matchRows';

const { Win, Lose, Draw } = BattleResult;
const results = (...values: BattleResult[]) => values.map(result => ProtoCodec.create(TeamResult, { result }));
/** Player 1 has challenged player 2; `ago` seconds have passed since then. */
const match = ({ ago = 0, ...fields }: { ago?: number } & Partial<Match> = {}) =>
  ProtoCodec.create(Match, { challenger: 1, beChallenger: 2, battleDt: TimeMgr.Ins.serverTime() - ago, ...fields });

const answerWith = (...records: Match[]): RecordsAnswer => ({
  err: 0,
  players: [1, 2].map(roleId => ProtoCodec.create(PlayerBrief, { roleId, name: `${roleId}` })),
  stages: [
    { stage: HighPVPStageType.Group, records: undefined },
    { stage: HighPVPStageType.Top32, records },
  ],
  playerRanks: new Dictionary<number, number>().add(1, 5),
});

test.each([
  {
    viewer: 1,
    names: ['1', '2'],
    ranks: [5, undefined],
    won: Win,
    hurts: [
      [7, 3],
      [0, 0],
    ],
    each: [Win, Draw],
    hidden: [true, false],
  },
  {
    viewer: 2,
    names: ['2', '1'],
    ranks: [undefined, 5],
    won: Lose,
    hurts: [
      [3, 7],
      [0, 0],
    ],
    each: [Lose, 0],
    hidden: [false, true],
  },
])('player $viewer sees the match from their side', ({ viewer, names, ranks, won, hurts, each, hidden }) => {
  const teamResults = results(Win, Draw);
  Object.assign(teamResults[0]!, { challengerHurt: 7, beChallengerHurt: 3 });
  const teamHeroList = [ProtoCodec.create(TeamPair, { teamId: 1, challengerHidden: true })];
  const [row] = buildMatchRows(answerWith(match({ teamResults, teamHeroList })), viewer);
  expect(row).toMatchObject({ stage: HighPVPStageType.Top32, battleResult: won });
  expect([row!.leftPlayer?.name, row!.rightPlayer?.name]).toEqual(names);
  expect([row!.leftRank, row!.rightRank]).toEqual(ranks);
  expect(row!.teamBattleRecords.map(team => [team.challengerHurt, team.beChallengerHurt])).toEqual(hurts);
  expect(row!.teamBattleRecords.map(({ result }) => result)).toEqual(each);
  expect(row!.teamHeroList.map(pair => [pair.challengerHidden, pair.beChallengerHidden])).toEqual([hidden]);
  row!.teamHeroList[0]!.challengerHidden = !hidden[0]; // a window's own copy
  expect(teamHeroList[0]!.challengerHidden).toBe(true);
});

test('later rounds of a group show ten minutes before they begin', () => {
  const rounds = [match({ round: 1, ago: -HOUR }), match({ round: 2, ago: -600 }), match({ round: 3, ago: -601 })];
  expect(buildMatchRows(answerWith(...rounds), 1).map(({ round }) => round)).toEqual([1, 2]);
});

test.each([
  { teams: [], decided: undefined, inBracket: Draw },
  { teams: [Win, Lose], decided: Lose, inBracket: Lose },
  { teams: [Win, Draw], decided: Win, inBracket: Lose },
  { teams: [Win, Win, Lose], decided: Win, inBracket: Win },
])('$teams', ({ teams, decided, inBracket }) => {
  const teamResults = results(...teams);
  expect(resultOf(teamResults)).toBe(decided);
  expect(scheduleResult(match({ teamResults, ago: HOUR }))).toBe(inBracket);
  expect(scheduleResult(match({ teamResults, ago: HOUR - 1 }))).toBe(Draw);
});
