import { expect, test, vi } from 'vitest';
import { Bag } from '../../world/game/bag/bag';
import { heroItems } from '../../world/game/hero/heroItems';
import { PlayerRole } from '../../world/game/player/role';
import { answerNext, playInWorld } from '../../world/game/server/testing';
import { RewardParser } from '../net/entity/RewardParser';
import { HeroItemProxy } from './HeroItemProxy';
import { SummonModule } from './summon/SummonModule';
import { SummonModuleEventType } from './summon/SummonModuleEventType';

/** What is announced, and which rewards and costs come, in their order. */
function noteSteps(): unknown[] {
  const steps: unknown[] = [];
  vi.spyOn(SummonModule.Ins, 'emit').mockImplementation((type, ...args) => {
    steps.push([SummonModuleEventType[type as number], ...args]);
  });
  vi.spyOn(RewardParser.Ins, 'apply').mockImplementation((reward, cost, showPopup = true) => {
    if (reward || cost) steps.push([reward ? 'reward' : '', cost ? 'cost' : '', showPopup]); // activities may hear of it
  });
  return steps;
}

test.each([
  ['the new hero is announced', [{ uuid: 'new' }, { uuid: 'other' }], [['HeroFromItem', 'new']]],
  ['without one there is nothing to announce', [], []],
])('a proposed hero is always taken: %s', (_, heros, announced) => {
  playInWorld();
  const steps = noteSteps();
  const confirm = answerNext(heroItems, 'proposalConfirm', { reward: { heros }, cost: {} });
  answerNext(heroItems, 'proposalMake', { info: { uuid: 'old', code: 7 }, cost: {} });
  HeroItemProxy.Ins.requestProposal({ uuid: 'old' });
  expect(confirm.mock.calls[0]![0]).toMatchObject({ uuid: 'old', isReplace: true });
  expect(steps).toEqual([['reward', 'cost', false], ...announced, ['', 'cost', true]]);
});

test("a hero's items become general ones for a fee, if there are so many", () => {
  const player = playInWorld();
  const bag = player.get(Bag);
  const steps = noteSteps();
  bag.add(30800401, 5);
  const [general, diamonds] = [bag.count(30801050), player.get(PlayerRole).currencies[0]!];
  HeroItemProxy.Ins.exchangeItem({ code: 30800401, num: 6 });
  expect(steps).toEqual([]);
  HeroItemProxy.Ins.exchangeItem({ code: 30800401, num: 3 });
  expect(steps).toEqual([['reward', 'cost', true], ['HeroItemDone']]);
  expect([bag.count(30800401), bag.count(30801050) - general]).toEqual([2, 3]);
  expect(diamonds - player.get(PlayerRole).currencies[0]!).toBe(150);
});
