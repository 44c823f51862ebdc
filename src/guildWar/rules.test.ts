import { expect, test, vi } from 'vitest';
import { TimeMgr } from '../core/time/TimeMgr';
import { BattleResult } from '../data/BattleEnum';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { enterGame } from '../testing';
import { dueResult, type ResultNote } from './dueResult';
import { GuildWarPhase, LaneType } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';
import { SLaneResult, SWarSide } from './GuildWarMsg';
import { laneDuel } from './laneDuel';

const { Win, Lose, Draw } = BattleResult;
const { Adjust, Battle, Account } = GuildWarPhase;

// ---------------------------------------------------------------- when a round's result is shown

const FIRST = 1000;
const SECOND = 2000;
const note = (round: number, startDt: number, isOpen = false): ResultNote => ({ round, startDt, isOpen });
/** In the second round, which began at 2000. */
const inSecond = (status: GuildWarPhase, isDecided = false) => ({
  round: 2,
  startDt: SECOND,
  previousDt: FIRST as number | undefined,
  status,
  isDecided,
});

test.each([
  ['the last round is shown before the next battle', undefined, inSecond(Adjust), note(1, FIRST), true],
  ['once', note(1, FIRST, true), inSecond(Adjust), note(2, SECOND), false],
  ['not as long as lanes are fought', note(1, FIRST), inSecond(Battle), note(2, SECOND), false],
  ['as soon as all lanes are decided', note(1, FIRST), inSecond(Battle, true), note(2, SECOND), true],
  ['after the battle', note(2, SECOND), inSecond(Account), note(2, SECOND), true],
  ['that once, too', note(2, SECOND, true), inSecond(Account), note(2, SECOND, true), false],
  ['a note of another war counts as none', note(1, 5, true), inSecond(Adjust), note(1, FIRST), true],
  [
    'nothing to show of a round whose times nobody knows',
    note(1, FIRST),
    { ...inSecond(Adjust), previousDt: undefined },
    note(2, SECOND),
    false,
  ],
])('a round’s result: %s', (_, before, now, after, isDue) => {
  expect(dueResult(before, now)).toEqual({ note: after, isDue });
});

// ---------------------------------------------------------------- what a lane has left

const side = (...ids: number[]) =>
  ProtoCodec.create(SWarSide, {
    routes: [{ index: LaneType.Top, units: ids.map(roleId => ({ role: { roleId, name: `${roleId}` } })) }],
  });

/** Two own fighters, 1 and 2, against 11, 12 and 13. None of them is a member any more. */
function fights(...records: [attackerId: number, defenderId: number, time: number, battleResult: BattleResult][]) {
  enterGame();
  const now = TimeMgr.Ins.serverTime();
  GuildWarModule.Ins.setSelf(side(1, 2));
  GuildWarModule.Ins.setEnemy(side(11, 12, 13));
  vi.spyOn(GuildWarModule.Ins, 'getLaneResult').mockReturnValue(
    ProtoCodec.create(SLaneResult, {
      records: records.map(([attackerId, defenderId, time, battleResult]) => ({
        attackerId,
        defenderId,
        time: now + time,
        battleResult,
      })),
    }),
  );
  const { own, enemy, ...duel } = laneDuel(LaneType.Top);
  return { ...duel, who: [own?.roleId, enemy?.roleId] };
}

test.each([
  ['nobody has fought yet', [[1, 11, 3, Win]], { ownLives: 6, enemyLives: 9, who: [1, 11] }],
  [
    'a victory costs one, a defeat all',
    [
      [1, 11, -10, Win],
      [1, 12, 3, Win],
    ],
    { ownLives: 5, enemyLives: 6, who: [1, 12] },
  ],
  [
    'a draw costs both one',
    [
      [1, 11, -10, Win],
      [12, 1, -9, Draw],
      [1, 12, 3, Win],
    ],
    { ownLives: 4, enemyLives: 5, who: [1, 12] },
  ],
  ['the attacker may be the other one', [[11, 1, -3, Win]], { ownLives: 3, enemyLives: 8, who: [1, 11], result: Lose }],
  ['a fight is soon forgotten', [[1, 11, -6, Win]], { ownLives: 5, enemyLives: 6, who: [undefined, undefined] }],
] satisfies [string, Parameters<typeof fights>, object][])('on a lane: %s', (_, records, duel) => {
  expect(fights(...records)).toEqual(duel);
});
