import { expect, test, vi } from 'vitest';
import { PlayerRole } from '../../../../world/game/player/role';
import type { Player } from '../../../../world/game/server/Player';
import { CurrencyType } from '../../../core/enums/CurrencyType';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { press, release, tap } from '../../../engine/headless/touch';
import { ActScoreResultView } from '../../../minigame/score/ActScoreResultView';
import { enterGame } from '../../../testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { openActPage } from '../../hall/testing';
import type { ActFruitMergeView } from './ActFruitMergeView';
import { FruitBall } from './FruitBall';
import { dropSequence, type FruitMergeRules, fruitSize } from './fruitMerge';

const openGame = () => openActPage<ActFruitMergeView>(EATYE.Act2017);
const textOf = (page: ActFruitMergeView, name: string) => page.c(name, GameLabel).string;
const coins = (player: Player) => player.get(PlayerRole).currencies[CurrencyType.Gold - 1]!;
const result = () => UIMgr.Ins.getView(ActScoreResultView)?.c('title', GameLabel).string;

/** A game with just these fruits, by their places in the list. */
function begin(...kinds: number[]): ActFruitMergeView {
  const page = openGame();
  const [table, rules, seconds] = page.info!.config![3];
  page.board.setup([table, rules, seconds, kinds.map(kind => kind + 1), kinds.length]);
  tap(page.startBtn.node);
  drop(page); // a second tap on the button
  return page;
}

/** Lets the next one fall so far from the middle. */
function drop({ board }: ActFruitMergeView, x = 0): void {
  const { node } = board;
  press(node.toWorld({ x, y: 700 }));
  release();
  clock.advance(0.7);
}

/** Those in the basket, from the left. */
const basket = ({ board }: ActFruitMergeView) =>
  board.node
    .getComponentsInChildren(FruitBall)
    .filter(({ node, landed }) => node.active && landed)
    .sort((a, b) => a.node.x - b.node.x);
const kindsIn = (page: ActFruitMergeView) => basket(page).map(({ id }) => id);

test.each([
  ['two of a kind become the next one', [1, 1], [2], 3],
  ['different ones lie on each other', [2, 0], [0, 2], 0],
  ['what has grown merges again', [1, 0, 0], [2], 4],
  ['two of the largest stay', [8, 8], [8, 8], 0],
])('%s', (_, dropped, left, score) => {
  enterGame();
  const page = begin(...dropped);
  for (const _kind of dropped) drop(page);
  clock.advance(2);
  expect([kindsIn(page).sort(), page.board.score]).toEqual([left, score]);
});

test('a fruit falls where the finger is, inside the basket; a tap while it comes down does nothing', () => {
  enterGame();
  const page = begin(0, 1, 2);
  expect(textOf(page, 'fruitsLeft')).toBe('3');
  drop(page, -150);
  press(page.board.node.toWorld({ x: 350, y: 700 }));
  release();
  press(page.board.node.toWorld({ x: 0, y: 700 }));
  release();
  clock.advance(2);
  expect([textOf(page, 'fruitsLeft'), kindsIn(page)]).toEqual(['1', [0, 1]]);
  const [first, second] = basket(page);
  expect(first!.node.x).toBeCloseTo(-150, -1);
  expect(second!.node.x).toBeCloseTo(336 - fruitSize(1) / 2, -1);
});

test('the points pay five seconds after the last fruit, or at once when one lies above the line', () => {
  const player = enterGame();
  const before = coins(player);
  const page = begin(1, 1);
  drop(page);
  drop(page);
  clock.advance(4);
  expect(result()).toBeUndefined();
  clock.advance(3);
  expect([result(), coins(player) - before, textOf(page, 'attempts')]).toEqual(['恭喜达到3分', 30, '剩余次数:2次']);
  UIMgr.Ins.close(ActScoreResultView);
  clock.advance(1);
  const full = begin(8, 7, 6, 0, 0);
  for (let i = 0; i < 3; i++) drop(full);
  clock.advance(4);
  expect([result(), textOf(full, 'attempts'), textOf(full, 'number')]).toEqual(['恭喜达到0分', '剩余次数:1次', '3分']);
});

test('who leaves in the middle keeps the play; after the last fruit the points count', () => {
  const player = enterGame();
  const before = coins(player);
  drop(begin(1, 1, 1));
  UIMgr.Ins.close('ActGroupView');
  clock.advance(10);
  expect(textOf(openGame(), 'attempts')).toBe('剩余次数:3次');
  const page = begin(1, 1);
  drop(page);
  drop(page);
  clock.advance(2);
  UIMgr.Ins.close('ActGroupView');
  clock.advance(1);
  expect([coins(player) - before, textOf(openGame(), 'attempts')]).toEqual([30, '剩余次数:2次']);
});

test('a game begins with fixed fruits, and the others come by their weights', () => {
  const table = [
    [1, 6000, 0],
    [2, 4000, 1],
  ] as const;
  const rules: FruitMergeRules = [table, [], 0, [2, 1], 5];
  const chances = [0, 0.5999, 0.6];
  vi.spyOn(Math, 'random').mockImplementation(() => chances.shift()!);
  expect(dropSequence(rules)).toEqual([1, 0, 0, 0, 1]);
});
