import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame, nextDay } from '../../../testing';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import { putRewardAway } from '../../testing';
import { drawItem } from '../drawItem';
import { ActExploreDrawView } from './ActExploreDrawView';
import { type ExploreData, guaranteeText } from './explore';
import { prizeRows } from './prizeRows';
import { sampleExplore } from './sampleExplore';

const ACT = EATYE.Act384;
const [, ITEM] = drawItem;

function begin() {
  const player = enterGame();
  UserCacheMgr.Ins.login('explorer');
  const view = openView(ActExploreDrawView, { actId: ACT });
  let isCovered = false;
  const onCover = (_: ActModule, [isOn]: [boolean]) => {
    isCovered = isOn;
  };
  ActModule.Ins.on(ActModuleEventType.ShowHallNode, onCover, {});
  const monsters = () => [1, 2, 3, 4, 5, 6].filter(i => view.g(`monster${i}`).active).length;
  const codes = [ITEM, 30000001, 30000002, 30000007, 30000008, 30000022, 30000291];
  const isAgreed = () => codes.every(code => BagModule.Ins.itemCount(code) === player.get(Bag).count(code));
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  const explored = () => 500 - player.get(Bag).count(ITEM);
  return { player, view, monsters, isAgreed, shown, explored, isCovered: () => isCovered };
}

test('limited prizes come first, then the rare ones, and in each the best ones', () => {
  enterGame();
  const rows = prizeRows(sampleExplore, { limitGot: [[3, 2]] });
  expect(rows.slice(0, 5).map(({ rarity, num }) => [rarity, num])).toEqual([
    ['限定', 1],
    ['限定', 2],
    ['稀有', 3],
    ['稀有', 5],
    [undefined, undefined],
  ]);
  const common = rows.slice(4).map(({ quality }) => quality);
  expect(common).toEqual(common.toSorted((a, b) => b - a));
});

test.each<[string, ExploreData]>([
  ['探索50次必得限定或稀有奖励', {}],
  ['再探索38次必得限定或稀有奖励', { count: 12 }],
  ['', { count: 3, limitGot: sampleExplore.limitPool.map(({ index, count }) => [index, count]) }],
])('what is certain to come reads "%s"', (text, data) => {
  expect(guaranteeText(sampleExplore, data)).toBe(text);
});

test.each([0, 3])('with answers after %i s a monster falls, and then the player sees what it has guarded', delay => {
  const { view, monsters, isAgreed, shown, explored, isCovered } = begin();
  line.delay = delay;
  tap(view.g('tenBtn'));
  clock.advance(0.8);
  expect([explored(), monsters(), isCovered()]).toEqual([0, 6, true]);
  clock.advance(1);
  expect([monsters(), isCovered(), shown()]).toEqual([5, true, undefined]);
  clock.advance(0.7); // the strike is over, but a rare find shines on
  expect([monsters(), shown()]).toEqual([5, undefined]);
  clock.advance(3 + delay);
  expect([monsters(), isCovered(), shown()! > 1, explored(), isAgreed()]).toEqual([6, false, true, 10, true]);
});

test('who leaves after the strike has everything, and who leaves before has paid nothing', () => {
  const { view, monsters, isAgreed, shown, explored, isCovered } = begin();
  tap(view.g('tenBtn'));
  clock.advance(0.5);
  view.close();
  clock.advance(5);
  expect([explored(), shown(), isCovered()]).toEqual([0, undefined, false]);

  openView(ActExploreDrawView, { actId: ACT });
  tap(view.g('tenBtn'));
  clock.advance(1.3);
  view.close();
  clock.advance(1);
  expect([explored(), shown()! > 1, isAgreed(), isCovered()]).toEqual([10, true, true, false]);
  UIMgr.Ins.close(RewardPopup);

  openView(ActExploreDrawView, { actId: ACT });
  expect(monsters()).toBe(6);
  tap(view.g('skip'));
  tap(view.g('onceBtn'));
  clock.advance(0.3);
  expect([explored(), shown(), isCovered()]).toEqual([11, 1, false]);
});

test('what is won while a new day brings all activities anew is not lost', () => {
  const { view, isAgreed, shown } = begin();
  tap(view.g('skip'));
  line.delay = 1;
  nextDay();
  clock.advance(0.6);
  tap(view.g('onceBtn'));
  clock.advance(5);
  expect(shown()).toBe(1);
  putRewardAway();
  expect(isAgreed()).toBe(true);
});

test('a refusal frees the hall and the buttons', () => {
  const { player, view, monsters, shown, explored, isCovered } = begin();
  line.delay = 0.5;
  player.get(Bag).take(ITEM, 495); // the client hears of it later
  tap(view.g('tenBtn'));
  clock.advance(3);
  expect([shown(), monsters(), isCovered()]).toEqual([undefined, 6, false]);
  tap(view.g('onceBtn'));
  clock.advance(5);
  expect([shown(), explored()]).toEqual([1, 496]);
});
