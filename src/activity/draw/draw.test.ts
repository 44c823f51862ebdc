import { beforeEach, expect, test, vi } from 'vitest';
import { exchange } from '../../../world/game/activity/exchange';
import { PlayerRole } from '../../../world/game/player/role';
import { answerNext, playInWorld } from '../../../world/game/server/testing';
import { OpenConditionType } from '../../core/enums/OpenConditionType';
import { OpenValueType } from '../../core/enums/OpenValueType';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { FunctionOpenTable } from '../../core/tables/FunctionOpenTable';
import { FeatureId } from '../../data/FeatureId';
import '../../net/entity/index';
import { fill } from '../../core/tables/testing';
import { RewardPopup, type RewardPopupArgs } from '../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../ui/view/UIMgr';
import { DrawUpdateType } from './DrawUpdateType';
import { ExchangeProxy } from './ExchangeProxy';
import { LuckyDrawModule } from './LuckyDrawModule';

/** What the module has announced, and the prizes that were shown before: [amount, rate]. */
let news: unknown[];

beforeEach(() => {
  news = [];
  vi.spyOn(UIMgr.Ins, 'open').mockImplementation((view, _layer, args) => {
    const { rewards, rates } = args as RewardPopupArgs;
    expect(view).toBe(RewardPopup);
    news.push(rewards.entites.toArray().map(({ num }, i) => [num, rates![i]]));
    return undefined;
  });
  for (const type of [DrawUpdateType.InfoUpdated, DrawUpdateType.Drawn]) {
    LuckyDrawModule.Ins.on(type, () => news.push(DrawUpdateType[type]), news);
  }
});

const left = () => LuckyDrawModule.Ins.info && [LuckyDrawModule.Ins.info.freeCount, LuckyDrawModule.Ins.info.usedCount];

test('each draw shows its prizes with their luck, and what the player may still do', () => {
  playInWorld().get(PlayerRole).currencies[0] = 60;
  ExchangeProxy.Ins.draw({ count: 1 });
  expect([news, left()]).toEqual([
    [[[12_000, 1]], 'Drawn'],
    [1, 0],
  ]);
  news = [];
  ExchangeProxy.Ins.draw({ count: 3 });
  expect(news[0]).toEqual([[24_000, 2], [12_000, 1], [12_000, 1]]); // biome-ignore format: one for each draw
  ExchangeProxy.Ins.draw({ count: 3 });
  expect(left()).toEqual([1, 3]);
});

test.each([
  ['no text', undefined],
  ['a damaged text', '[{'],
  ['an empty list', '{}'],
])('%s opens no window', (_, tierText) => {
  playInWorld();
  vi.spyOn(console, 'error').mockReturnValue();
  answerNext(exchange, 'draw', { tierText, info: { freeCount: 4 } });
  ExchangeProxy.Ins.draw({ count: 1 });
  expect([news, left()]).toEqual([['Drawn'], [4, 0]]);
});

test('the server is asked once, as soon as the player may draw', () => {
  let level = 1;
  FunctionOpenMgr.Ins.registerValue(OpenValueType.RoleLevel, () => level);
  fill(FunctionOpenTable, [FeatureId.LuckyDraw, '', '', '', 0, 0, `[${OpenConditionType.Level},5]`]);
  playInWorld();
  const draws = LuckyDrawModule.Ins;
  draws.onLogin();
  expect(left()).toBeUndefined();
  level = 5;
  FunctionOpenMgr.Ins.notifyValue(OpenValueType.RoleLevel);
  level = 6;
  FunctionOpenMgr.Ins.notifyValue(OpenValueType.RoleLevel);
  expect([left(), news]).toEqual([[2, 0], ['InfoUpdated']]);
  draws.onReset();
  expect(news).toHaveLength(2);
  draws.onLogout();
  expect(left()).toBeUndefined();
  draws.onLogin();
  expect(left()).toEqual([2, 0]);
});
