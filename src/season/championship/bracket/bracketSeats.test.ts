import { expect, test } from 'vitest';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BattleResult } from '../../../data/BattleEnum';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { HighPVPStageType, HOUR } from '../championshipClock';
import { StageMatches } from '../HighPVPMsg';
import { finalSeats, groupSeats, groupsOf, isInGroup, type Seat } from './bracketSeats';

const { Group, Top32, Top16, Top8, Top4, Semifinal, Finals } = HighPVPStageType;

/**
 * Sixty-four players from 1 on, of whom the one with the lower number always wins; so match n of a stage is fought by
 * the best of their parts of the field. The last stage begins in `wait` seconds, and is fought out if `isFought`.
 */
function stagesUpTo(last: HighPVPStageType, { wait = HOUR, isFought = false } = {}): StageMatches[] {
  const teamResults = [{ result: BattleResult.Win }, { result: BattleResult.Lose }, { result: BattleResult.Win }];
  const stages = [Group, Top32, Top16, Top8, Top4, Semifinal, Finals].filter(stage => stage <= last);
  return stages.map(stage => {
    const distance = 2 ** (stage - Top32);
    const records = Array.from({ length: 2 ** (Finals - stage) }, (_, i) => ({
      groupId: i + 1,
      challenger: 1 + 2 * distance * i,
      beChallenger: 1 + 2 * distance * i + distance,
      battleDt: TimeMgr.Ins.serverTime() + wait - (last - stage) * 24 * HOUR,
      teamResults: stage < last || isFought ? teamResults : [],
    }));
    return ProtoCodec.create(StageMatches, { stage, records: records.reverse() });
  });
}

/** Who sits where. */
const seated = (seats: readonly Seat[]) =>
  Object.fromEntries(seats.filter(({ roleId }) => roleId).map(({ x, y, roleId }) => [`${x},${y}`, roleId]));

test('a group has its four first matches, and all that follows from them', () => {
  const groups = groupsOf(stagesUpTo(Top8));
  expect(groups.map(rounds => rounds.map(matches => matches.length))).toEqual(Array(8).fill([1, 2, 4]));
  expect(groups.findIndex(group => isInGroup(group, 19))).toBe(2);
  expect(seated(groupSeats(groups[1]!))).toEqual({
    '0,140': 9,
    '0,-140': 13,
    '-110,260': 9,
    '110,260': 11,
    '-110,-260': 13,
    '110,-260': 15,
    '-260,350': 9,
    '-260,170': 10,
    '260,350': 11,
    '260,170': 12,
    '-260,-350': 13,
    '-260,-170': 14,
    '260,-350': 15,
    '260,-170': 16,
  });
});

test.each([
  { seconds: HOUR - 1, winner: undefined },
  { seconds: HOUR, winner: 1 },
])('$seconds seconds after its match the winner of a group is $winner', ({ seconds, winner }) => {
  const [group] = groupsOf(stagesUpTo(Top8, { wait: -seconds, isFought: true }));
  expect(seated(groupSeats(group!))['0,0']).toBe(winner);
});

test('the evening’s matches stand at the seats of their numbers, and their winners wait for the next stage', () => {
  const top8 = seated(finalSeats(stagesUpTo(Top8, { isFought: true }), Top8));
  expect(Object.keys(top8).length).toBe(16);
  expect([top8['730,370'], top8['530,370']]).toEqual([41, 45]); // match 6
  const semifinal = seated(finalSeats(stagesUpTo(Semifinal, { isFought: true }), Semifinal));
  expect([semifinal['-430,130'], semifinal['-430,-130'], semifinal['0,0']]).toEqual([1, 17, undefined]);
  expect(Object.keys(semifinal).length).toBe(4 + 8 + 16);
});

test('the champion is there at once, and whoever has won is followed outwards', () => {
  const stages = stagesUpTo(Finals, { isFought: true });
  const seats = seated(finalSeats(stages, Finals));
  expect(Object.keys(seats).length).toBe(31);
  expect([seats['0,0'], seats['-240,0'], seats['240,0']]).toEqual([1, 1, 33]);
  const [champion] = finalSeats(stages, Finals);
  for (let seat = champion!; seat.rivals.length; ) {
    seat = seat.rivals.find(({ roleId }) => roleId === 1)!;
    expect(seat).toBeDefined();
  }
});

test('teams that are split evenly count for the right side', () => {
  const stages = stagesUpTo(Finals, { isFought: true });
  for (const { records } of stages) for (const record of records!) record.teamResults!.pop();
  expect(finalSeats(stages, Finals)[0]!.roleId).toBe(33);
});
