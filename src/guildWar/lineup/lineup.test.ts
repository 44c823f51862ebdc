import { beforeEach, expect, test, vi } from 'vitest';
import { TeamHeroItem } from '../../battle/formation/board/TeamHeroItem';
import type { HeroPickItem } from '../../battle/formation/pick/HeroPickItem';
import { clock } from '../../engine/headless/drivers';
import { drag, press, release, tap } from '../../engine/headless/touch';
import { enterGame } from '../../testing';
import { ClassTabs } from '../../ui/common/tab/ClassTabs';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { openView } from '../../ui/view/testing';
import { LineupView } from './LineupView';

beforeEach(() => void enterGame());

/** 凌霄 and 阿木 are warriors, 寒江 is a tank, and 无相 is a mage. */
const heroes = [
  { code: 41000001, level: 9, pos: 3 },
  { code: 41000401, level: 5, pos: 1 },
  { code: 41000304, level: 5, pos: 0 },
  { code: 41000801, level: 5, pos: 2 },
  { code: 41000401, level: 6, pos: 0 },
].map(hero => ({ ...hero, star: 4, power: 1 }));

test('a locked line-up can be looked at, and nothing else', () => {
  const onHeroTap = vi.fn();
  const view = openView(LineupView, { heroes, onHeroTap });
  const list = view.c('heroes', ScrollListView<HeroPickItem>);
  const board = view.c('board', TeamHeroItem);
  const listed = () => list.items.map(({ hero, boardPos }) => `${hero.code % 1000} ${boardPos}`);
  const [warriors] = view.c('classes', ClassTabs).items;
  expect(listed()).toEqual(['401 1', '801 2', '1 3', '401 0', '304 0']);
  tap(warriors!.node);
  expect(listed()).toEqual(['401 1', '1 3', '401 0']);
  clock.advance(1);
  tap(warriors!.node);
  expect(listed()).toHaveLength(5);
  clock.advance(1);
  tap(list.getCellNode(2)!);
  expect(onHeroTap).toHaveBeenCalledOnce();

  press(board.slots[0]!.node);
  drag(board.slots[4]!.node);
  release();
  tap(board.slots[0]!.node);
  expect(board.posArray.map(Boolean)).toEqual([true, true, true, false, false]);
});
