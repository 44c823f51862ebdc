import { beforeEach, expect, test, vi } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { Label } from '../../engine/components/Label';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { drag, interrupt, press, release, tap } from '../../engine/headless/touch';
import { Node } from '../../engine/Node';
import type { Hero } from '../../net/records/Hero';
import { UIMgr } from '../view/UIMgr';
import { FormationCell } from './FormationCell';
import { FormationDragBoard } from './FormationDragBoard';
import { GreyEffect } from './GreyEffect';

const hero = (uuid: string, isAlive = true) => ({
  hero: { uuid, code: 1, level: 30, attrs: new Dictionary<number, number>().put(2, 20000) } as Hero,
  isAlive,
  life: 50,
});

let board: FormationDragBoard;
let orders: string[][];

/** Three places, 100 wide and 20 apart: Ann, Bob who has fallen, and nobody. */
beforeEach(() => {
  const root = new Node('board');
  root.setPosition(0, -200);
  root.setSize(600, 200);
  const cell = (x: number) => {
    const node = new Node(`cell${x}`);
    node.setSize(100, 100);
    node.setPosition(x, 0);
    root.addChild(node);
    return node.addComponent(FormationCell);
  };
  board = root.addComponent(FormationDragBoard);
  board.cells = [cell(-120), cell(0), cell(120)];
  board.ghost = cell(0);
  board.touchArea = root;
  orders = [];
  board.onOrderChanged = uuids => void orders.push(uuids.getValues().toArray());
  [{ hero: hero('ann') }, { hero: hero('bob', false) }, {}].forEach((data, i) => {
    board.cells[i]!.data = data;
  });
  engine.root.addChild(root);
});

const place = (cell: number, dx = 0) => board.cells[cell]!.node.toWorld({ x: dx, y: 0 });
const order = () => board.cells.map(({ data }) => data?.hero?.hero.uuid ?? '');

test('a hero that covers half of another place swaps with it', () => {
  press(place(0, 30));
  drag(place(2, 80));
  expect([board.ghost!.node.active, board.ghost!.node.x, board.cells[0]!.node.hiddenByView]).toEqual([true, 170, true]);
  release();
  expect([order(), orders]).toEqual([['', 'bob', 'ann'], [['', 'bob', 'ann']]]);
  expect([board.ghost!.node.active, board.cells[0]!.node.hiddenByView]).toEqual([false, false]);
});

const putAway = () => {
  board.node.active = false;
};

test.each<[string, number, [cell: number, dx: number], () => void]>([
  ['covers too little', 0, [2, 51], release],
  ['loses the finger', 0, [2, 0], interrupt],
  ['was never there', 2, [0, 0], release],
  ['is put away with its board', 0, [2, 0], putAway],
])('a hero that %s goes back', (_, from, to, end) => {
  press(place(from));
  drag(place(...to));
  end();
  expect([order(), orders]).toEqual([['ann', 'bob', ''], []]);
  expect([board.ghost!.node.active, board.cells[0]!.node.hiddenByView]).toEqual([false, false]);
});

test('a tap tells about a hero, and of one that has fallen how to revive it', () => {
  const open = vi.spyOn(UIMgr.Ins, 'open').mockImplementation(() => undefined);
  for (let i = 0; i < 3; i++) tap(place(i));
  expect(open.mock.calls.map(([name, , args]) => [name, (args as { hero?: Hero })?.hero?.uuid])).toEqual([
    ['HeroInfoPopup', 'ann'],
    ['MineClearanceRevivePopup', undefined],
  ]);
});

test('a place shows its hero, and a hit shakes it and takes a number off', () => {
  const [cell] = board.cells as [FormationCell];
  const part = (name: string) => {
    const node = new Node(name);
    cell.node.addChild(node);
    return node;
  };
  Object.assign(cell, {
    content: part('content'),
    empty: part('empty'),
    onPos: part('onPos'),
    bar: part('bar').addComponent(ProgressBar),
    level: part('level').addComponent(Label),
    hurt: part('hurt').addComponent(Label),
  });
  const look = () => [
    cell.content!.active,
    cell.empty!.active,
    cell.onPos!.active,
    cell.content!.getComponent(GreyEffect)?.enabled ?? false,
  ];
  cell.data = { hero: hero('ann') };
  expect([look(), cell.bar!.progress, cell.level!.string]).toEqual([[true, false, false, false], 0.25, '30']);
  cell.data = { hero: hero('ann', false) };
  expect(look()).toEqual([true, false, true, true]);
  cell.data = {};
  expect(look()).toEqual([false, true, false, true]);

  cell.data = { hero: hero('ann') };
  cell.damage(7);
  clock.advance(0.45);
  expect([cell.content!.x, cell.hurt!.node.active, cell.hurt!.string]).toEqual([expect.not.closeTo(0), true, '-7']);
  board.node.active = false;
  expect([cell.content!.x, cell.hurt!.node.active]).toEqual([0, false]);
});
