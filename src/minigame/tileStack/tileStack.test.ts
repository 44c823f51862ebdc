import { beforeEach, expect, test, vi } from 'vitest';
import { MiniGames } from '../../../world/game/miniGames';
import type { Player } from '../../../world/game/server/Player';
import { MiniGameKind } from '../../data/MiniGameKind';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { levelsOf } from '../hall/MiniGameLevelTable';
import { AlpacaGameView } from './AlpacaGameView';
import { AlpacaTileTable } from './AlpacaTileTable';
import { type Tile, TileHeap, TilePlace } from './TileHeap';

let player: Player;

beforeEach(() => {
  player = enterGame();
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockReturnValue(1);
});

const resultTitle = () => UIMgr.Ins.getView('MiniGameResultView')?.c('title', GameLabel).string;
const boardOf = (game: AlpacaGameView) => game['board'];

function take(game: AlpacaGameView, tile: Tile): void {
  tap(boardOf(game)['tiles'].get(tile)!.node);
  clock.advance(0.1);
}

const free = ({ heap }: ReturnType<typeof boardOf>) => heap.tiles.filter(tile => heap.isFree(tile));

test('the first level is won whatever one takes, and opens the second', () => {
  const game = openView(AlpacaGameView, 1);
  for (let tiles = free(boardOf(game)); tiles.length; tiles = free(boardOf(game))) take(game, tiles.at(-1)!);
  clock.advance(3);
  expect([resultTitle(), game.isOpen]).toEqual(['恭喜通过1关', false]);
  expect([...player.get(MiniGames).of(MiniGameKind.Alpaca).keys()]).toEqual([1]);
});

test('a full bar loses, and one can try again', () => {
  const game = openView(AlpacaGameView, 5);
  const { heap } = boardOf(game);
  const pictures = ['a', 'a', 'b', 'b', 'c', 'c', 'd'];
  for (const picture of pictures) {
    const [tile] = free(boardOf(game));
    tile!.picture = picture;
    take(game, tile!);
  }
  const [tooLate] = free(boardOf(game));
  take(game, tooLate!);
  expect([heap.isLost, tooLate!.place]).toEqual([true, TilePlace.Heap]);
  clock.advance(2);
  expect([resultTitle(), player.get(MiniGames).records]).toEqual(['挑战失败', []]);
  tap(UIMgr.Ins.getView('MiniGameResultView')!.g('againBtn'));
  clock.advance(1);
  expect([game.isOpen, boardOf(game).heap.hasBegun]).toEqual([true, false]);
});

test('each prop helps once a level, and isn’t spent where it finds nothing to do', () => {
  const game = openView(AlpacaGameView, 5);
  const board = boardOf(game);
  const press = (name: string) => {
    tap(game.g(name));
    clock.advance(1);
  };
  const claim = (name: string) => {
    press(name);
    const offer = UIMgr.Ins.getView('AlpacaPropPopup')!;
    tap([offer.g('freeBtn'), offer.g('adBtn')].find(({ active }) => active)!);
    clock.advance(1);
  };
  claim('recall');
  claim('getOut');
  press('recall'); // the bar is empty
  const [first, second] = free(board);
  Object.assign(first!, { picture: 'a' });
  Object.assign(second!, { picture: 'b' });
  take(game, first!);
  take(game, second!);
  press('recall');
  expect([first!.place, second!.place]).toEqual([TilePlace.Bar, TilePlace.Heap]);
  press('getOut');
  expect([first!.place, board.heap.isFree(first!)]).toEqual([TilePlace.Aside, true]);
  take(game, first!);
  for (const name of ['recall', 'getOut']) press(name); // both are used up
  expect(first!.place).toBe(TilePlace.Bar);
});

test.each([
  ['edges that touch', { x: 80, y: 0, z: 1 }, true],
  ['an overlap', { x: 79.9, y: 79.9, z: 2 }, false],
  ['the same layer', { x: 10, y: 0, z: 0 }, true],
])('a tile is free under %s: %o', (_, above, isFree) => {
  const heap = new TileHeap([{ x: 0, y: 0, z: 0 }, above], [['a', 2]]);
  expect(heap.isFree(heap.tiles[0]!)).toBe(isFree);
});

test('a tile that goes back covers those below it at once', () => {
  const heap = new TileHeap(
    [
      { x: 0, y: 0, z: 0 },
      { x: 0, y: 40, z: 1 },
    ],
    [
      ['a', 1],
      ['b', 1],
    ],
  );
  const [low, high] = heap.tiles;
  heap.take(high!);
  expect(heap.isFree(low!)).toBe(true);
  heap.recall();
  expect([heap.isFree(low!), heap.isFree(high!)]).toEqual([false, true]);
});

/** Takes what the bar has most of, else what is most frequent among those that are free. */
function play(heap: TileHeap): boolean {
  while (!heap.isWon && !heap.isLost) {
    const tiles = heap.tiles.filter(tile => heap.isFree(tile));
    const held = heap.bar.filter(({ place }) => place === TilePlace.Bar);
    const worth = ({ picture }: Tile) => {
      const count = (list: readonly Tile[]) => list.filter(tile => tile.picture === picture).length;
      return 10 * count(held) + count(tiles) + Math.random();
    };
    heap.take(tiles.map(tile => ({ tile, worth: worth(tile) })).sort((a, b) => b.worth - a.worth)[0]!.tile);
  }
  return heap.isWon;
}

test('each level can be won, without any prop', () => {
  let seed = 1;
  vi.spyOn(Math, 'random').mockImplementation(() => (seed = (seed * 48271) % 2147483647) / 2147483647);
  for (const { level, layout = [] } of levelsOf(MiniGameKind.Alpaca)) {
    const rows = AlpacaTileTable.store
      .getValues()
      .toArray()
      .filter(row => row.level === level);
    expect(new Set(rows.map(({ x, y, z }) => `${x} ${y} ${z}`)).size).toBe(rows.length);
    expect(layout.reduce((sum, [, count]) => sum + count, 0)).toBe(rows.length);
    expect(layout.filter(([, count]) => count % 3)).toEqual([]);
    const { tiles } = new TileHeap(rows, layout);
    const again = () => {
      const heap = new TileHeap(rows, layout);
      heap.tiles.forEach((tile, i) => {
        tile.picture = tiles[i]!.picture;
      });
      return heap;
    };
    expect(
      Array.from({ length: 10 }, () => play(again())),
      `level ${level}`,
    ).toContain(true);
  }
});
