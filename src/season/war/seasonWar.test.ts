import { beforeEach, expect, test, vi } from 'vitest';
import { seasonWar } from '../../../world/game/season/seasonWar';
import { answerNext } from '../../../world/game/server/testing';
import { veteran } from '../../../world/states/veteran';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { enterGame, nextDay } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingModuleEventType } from './QualifyingModuleEventType';
import type { AreaRanking } from './QualifyingMsg';
import { QualifyingProxy } from './QualifyingProxy';

beforeEach(() => void enterGame(veteran));

test('if nobody shows the battle before, it begins ten seconds after the challenge', () => {
  QualifyingProxy.Ins.sendChallenge();
  const isSeen = (seconds: number) => {
    clock.advance(seconds);
    return UIMgr.Ins.isOpen('BattleView');
  };
  expect([isSeen(9), isSeen(2)]).toEqual([false, true]);
});

test('a refused challenge changes nothing', () => {
  const failed = vi.fn();
  answerNext(seasonWar, 'challenge', { err: 1 });
  const { info } = QualifyingModule.Ins;
  QualifyingModule.Ins.on(QualifyingModuleEventType.MatchFailed, failed, {});
  QualifyingProxy.Ins.sendChallenge();
  expect([failed.mock.calls.length, QualifyingModule.Ins.info === info, info?.records]).toEqual([1, true, undefined]);
});

test('a zone’s ranking is asked for once a minute, and counts the thumbs-ups that the player gives meanwhile', () => {
  const { zones } = QualifyingModule.Ins;
  const roleId = 100_887;
  const ask = answerNext(seasonWar, 'getAreaRanks', { ranks: [{ rank: 1, key: 5, playerBaseInfo: { roleId } }] });
  const counts: unknown[] = [];
  const onRanks = (_: unknown, [, { thumbsUpCounts }]: [number, AreaRanking]) =>
    counts.push(thumbsUpCounts?.getByKey(roleId));
  QualifyingModule.Ins.on(QualifyingModuleEventType.AreaRanks, onRanks, {});
  const open = () => zones.requestAreaRanks(1);
  open();
  QualifyingProxy.Ins.sendThumbsUp({ roleId, count: 1 }, 1);
  clock.advance(59);
  open();
  expect([counts, zones.hasThumbedUp(roleId), zones.thumbsUpLeft]).toEqual([[undefined, 1], true, 2]);
  clock.advance(1);
  open();
  expect(ask).toHaveBeenCalledTimes(2);
});

test('the dot tells of challenges, and each day brings new ones', () => {
  const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.SeasonWarChallenges);
  for (const _ of '12345') QualifyingProxy.Ins.sendChallenge();
  const before = hasDot();
  nextDay();
  clock.advance(5);
  expect([before, hasDot()]).toEqual([false, true]);
});
