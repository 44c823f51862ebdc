import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { CommonTipsDialog } from '../../../ui/common/dialog/CommonTipsDialog';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { BoardGrid } from '../../../ui/widgets/BoardGrid';
import { ActModule } from '../../ActModule';
import { drawItem } from '../drawItem';
import { ActCardFlipView } from './ActCardFlipView';
import type { CardData } from './cardFlip';
import { FlipCard } from './FlipCard';

const [, ITEM] = drawItem;

function begin() {
  const player = enterGame();
  const view = openView(ActCardFlipView, { actId: EATYE.Act353 });
  const cards = view.c('board', BoardGrid).cellsAs(FlipCard);
  const open = () => cards.flatMap(({ front }, i) => (front.active ? i + 1 : []));
  const flipped = () => ActModule.Ins.getData<CardData>(EATYE.Act353)!.flipped!.map(([card]) => card);
  const turn = (no: number) => {
    tap(cards[no - 1]!.node);
    clock.advance(1);
  };
  const turnAll = () => {
    tap(view.g('allBtn'));
    clock.advance(0.5);
    const dialog = UIMgr.Ins.getView(CommonTipsDialog);
    if (dialog?.isOpen) tap(dialog.g('confirmBtn'));
  };
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  const closeRewards = () => {
    UIMgr.Ins.close(RewardPopup);
    clock.advance(0.5);
  };
  const spent = () => [500 - BagModule.Ins.itemCount(ITEM), 500 - player.get(Bag).count(ITEM)];
  return { player, view, open, flipped, turn, turnAll, shown, closeRewards, spent };
}

test('one card, then all others, and who has found the big prize lays the board out anew', () => {
  const { view, open, flipped, turn, turnAll, shown, closeRewards, spent } = begin();
  turn(2);
  expect([open(), flipped(), shown(), spent()]).toEqual([[2], [102], 1, [2, 2]]);
  closeRewards();
  tap(view.g('resetBtn')); // the big prize isn't there yet
  turn(2);
  expect([open(), shown()]).toEqual([[2], undefined]);

  turnAll();
  clock.advance(1);
  expect([open().length < 9, shown()]).toEqual([true, undefined]);
  clock.advance(3);
  expect([open().length, shown(), spent()]).toEqual([9, 8, [18, 18]]);
  closeRewards();
  tap(view.g('resetBtn'));
  clock.advance(2);
  expect([open(), flipped()]).toEqual([[], []]);

  view.tabs.select(1);
  turn(7);
  expect([open(), flipped(), spent()]).toEqual([[7], [7], [19, 19]]);
});

test('who leaves while all cards are turned has turned no more than they have seen', () => {
  const { view, flipped, turnAll, shown, closeRewards } = begin();
  line.delay = 0.1;
  turnAll();
  clock.advance(1);
  view.close();
  clock.advance(1);
  const before = flipped().length;
  expect([before > 1 && before < 9, shown()! > 0]).toEqual([true, true]);
  closeRewards();
  openView(ActCardFlipView, { actId: EATYE.Act353 });
  clock.advance(3);
  expect([flipped().length, view.g('cover').active]).toEqual([before, false]);
});

test.each(['one', 'all'])('whoever turns %s and loses an answer sees what the card has brought', which => {
  const { open, turn, turnAll, shown, closeRewards, spent } = begin();
  line.delay = Number.POSITIVE_INFINITY;
  if (which === 'one') turn(1);
  else turnAll();
  line.delay = 0.1;
  clock.advance(10);
  expect([open(), shown(), spent()]).toEqual([[1], 1, [2, 2]]);
  closeRewards();
  turn(2);
  expect([open(), shown()]).toEqual([[1, 2], 1]);
});

test('a refused card lets the player go on', () => {
  const { player, view, open, turn } = begin();
  line.delay = 0.5;
  player.get(Bag).take(ITEM, 500); // the client hears of it later
  turn(1);
  expect([open(), view.g('cover').active]).toEqual([[], false]);
});
