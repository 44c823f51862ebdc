import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActGroupView } from '../../hall/ActGroupView';
import { drawItem } from '../drawItem';

const [, ITEM] = drawItem;
const SCROLL = 30000001;

function begin() {
  const player = enterGame();
  const hall = openView(ActGroupView, { entrance: 9, code: EATYE.Act39 });
  const [node] = hall.root!.getComponentsInChildren('HangingGift');
  const page = node!.node.parent!.parent!.parent!;
  const part = (name: string) => page.find(name)!;
  const gift = (i: number) => part(`garden/gifts/gift${i}`);
  const isGuarded = () => hall.g('guard').active;
  const bag = () => [ITEM, SCROLL].map(code => [BagModule.Ins.itemCount(code), player.get(Bag).count(code)]);
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  return { player, hall, part, gift, isGuarded, bag, shown };
}

test('gifts fall from the tree, and then they are the player’s; the hall waits so long', () => {
  const { part, gift, isGuarded, bag, shown } = begin();
  const [, [before = 0]] = bag() as [number[], number[]];
  const heights = [1, 5].map(i => gift(i).y);
  tap(part('controls/tenBtn')); // falls 1, 5, 9, 4, 8, 3, 7, 2, 6 and 1 again
  clock.advance(2.2);
  expect([isGuarded(), shown(), gift(1).y < heights[0]!]).toEqual([true, undefined, true]);
  clock.advance(3);
  expect([isGuarded(), shown(), [1, 5].map(i => gift(i).y)]).toEqual([false, 10, heights]);
  expect(bag()).toEqual([
    [490, 490],
    [before + 1, before + 1],
  ]);
});

test('a refusal frees the hall, and who leaves while the gifts fall has them', () => {
  const { player, hall, part, isGuarded, bag, shown } = begin();
  line.delay = 0.5;
  player.get(Bag).take(ITEM, 495); // the client hears of it later
  tap(part('controls/tenBtn'));
  clock.advance(2);
  expect([isGuarded(), shown()]).toEqual([false, undefined]);

  line.delay = 0;
  player.get(Bag).add(ITEM, 495);
  tap(part('controls/onceBtn'));
  clock.advance(1.5);
  hall.close();
  clock.advance(1);
  expect([shown(), bag()[0]]).toEqual([1, [499, 499]]);
});

test('who skips the animation sees at once what they have got', () => {
  const { part, isGuarded, shown } = begin();
  tap(part('garden/skip'));
  tap(part('controls/onceBtn'));
  clock.advance(0.2);
  expect([isGuarded(), shown()]).toEqual([false, 1]);
});
