import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../../core/open/toast';
import { Prefab } from '../../../engine/assets/Prefab';
import { engine } from '../../../engine/Engine';
import { clock, files } from '../../../engine/headless/drivers';
import { drag, interrupt, press, release, tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import { GuideLockType, GuideModule } from '../../../guide/GuideModule';
import type { GuideStep } from '../../../guide/GuideStep';
import '../../../hero/HeroEntity';
import { HeroModule } from '../../../hero/HeroModule';
import { fillTables, heroRecord } from '../../../hero/testing';
import type { Hero } from '../../../net/records/Hero';
import { TeamHeroItem } from './TeamHeroItem';
import { teamBoard } from './teamPrefabs';

const heroes: Record<string, Hero> = {};
let board: TeamHeroItem;
const onPut = vi.fn();
const onRemove = vi.fn();
const onMove = vi.fn();
let voices: string[];
let toasts: string[];

/** Ann and Bob stand in front, Cid in the last place; Ann's double and Dan wait. */
beforeEach(() => {
  fillTables();
  files.standIns = true;
  const codes = { ann: 41000401, bob: 41000304, cid: 41000301, dan: 41000109, ann2: 41400401 };
  for (const [uuid, code] of Object.entries(codes)) heroes[uuid] = heroRecord(uuid, { code });
  const root = new Prefab(teamBoard('board')).build();
  engine.root.addChild(root);
  clock.advance(0.1);
  board = root.getComponent(TeamHeroItem)!;
  for (const fn of [onPut, onRemove, onMove]) fn.mockClear();
  setTeam({ ann: 1, bob: 2, cid: 5 });
  voices = [];
  toasts = [];
  const names = Object.fromEntries(Object.entries(codes).map(([uuid, code]) => [code, uuid]));
  vi.spyOn(HeroModule.Ins, 'playHeroVoice').mockImplementation(code => void voices.push(names[code]!));
  toast.show = text => void toasts.push(text);
});

function setTeam(team: Record<string, number>, more: object = {}) {
  const teamMap = new Map(Object.entries(team));
  board.setData({ teamMap, heroInfo: uuid => heroes[uuid], onPut, onRemove, onMove, ...more });
}

const team = () => board.posArray.map(uuid => uuid ?? '').join(',');
/** Who is seen on each position. */
const seen = () =>
  board.slots.map(slot => (slot.hasHero && !slot.content.hiddenByView ? slot.nameLabel.string : '')).join(',');
const place = (pos: number, dx = 0): Node | { x: number; y: number } => {
  const { x, y } = board.slots[pos - 1]!.node.toWorld({ x: dx, y: 100 });
  return { x, y };
};

test.each<[string, from: number, to: ReturnType<typeof place> | number, after: string, moves: number[][]]>([
  ['on another one changes places with it', 1, 2, 'bob,ann,,,cid', [[1, 2]]],
  ['on a free place moves there', 1, 4, ',bob,,ann,cid', [[1, 4]]],
  ['beside the board goes back', 1, { x: 700, y: 1200 }, 'ann,bob,,,cid', []],
  ['where it was goes back', 1, 1, 'ann,bob,,,cid', []],
])('a hero that is dropped %s', (_, from, to, after, moves) => {
  press(place(from));
  drag(typeof to === 'number' ? place(to, 30) : to);
  clock.advance(1);
  release();
  expect([team(), onMove.mock.calls, onRemove.mock.calls]).toEqual([after, moves, []]);
  expect([seen().split(',').filter(Boolean).length, board.ghost!.node.active]).toEqual([3, false]);
});

test('while a hero is dragged, the board shows how the team would stand', () => {
  press(place(1));
  const looks = [seen()];
  drag(place(2));
  looks.push(seen());
  drag(place(3));
  looks.push(seen());
  expect(looks).toEqual([',寒江,,,紫霄', '寒江,,,,紫霄', ',寒江,,,紫霄']);
  expect([board.ghost!.node.active, team()]).toEqual([true, 'ann,bob,,,cid']);
  press(place(5), 1); // a second finger changes nothing
  release(1);
  interrupt(); // a finger that the host takes away drops the hero where it is
  expect(team()).toBe(',bob,ann,,cid');
});

test('a drag ends with the board that it began on, and when somebody else has moved the hero meanwhile', () => {
  press(place(1));
  drag(place(3));
  board.node.active = false;
  board.node.active = true;
  clock.advance(0.1);
  release();
  press(place(3));
  release();
  expect([team(), seen(), onMove.mock.calls, board.ghost!.node.active]).toEqual([
    'ann,bob,,,cid',
    '凌霄,寒江,,,紫霄',
    [],
    false,
  ]);
  press(place(1));
  drag(place(3));
  board.setTeamMap(new Map(Object.entries({ bob: 1, ann: 2 })));
  release();
  expect([team(), onMove.mock.calls]).toEqual(['bob,ann,,,', []]);
});

test('a short touch takes a hero off, a long one and one on a locked board do not', () => {
  press(place(1));
  clock.advance(0.8);
  release();
  board.locked = true;
  tap(place(1));
  expect(team()).toBe('ann,bob,,,cid');
  board.locked = false;
  tap(place(1));
  expect([team(), onRemove.mock.calls]).toEqual([',bob,,,cid', [['ann', undefined]]]);
});

test('during the lesson about it, a hero can only be dragged from the fourth place to the first', () => {
  vi.spyOn(GuideModule.Ins, 'activeStep').mockReturnValue({ lockBits: GuideLockType.DragLock } as GuideStep);
  setTeam({ ann: 1, bob: 4 });
  const go = (from: number, to: number) => {
    press(place(from));
    drag(place(to));
    release();
    return team();
  };
  tap(place(4));
  expect([go(1, 2), go(4, 5), go(4, 1)]).toEqual(['ann,,,bob,', 'ann,,,bob,', 'bob,,,ann,']);
});

test('who joins takes the first free place and says something; nobody joins a full team, or one with the same hero', () => {
  board.toggleHero('dan');
  board.toggleHero('ann2');
  expect([team(), voices, toasts]).toEqual(['ann,bob,dan,,cid', ['dan'], ['不能上阵相同的灵将']]);
  setTeam({ ann: 1, bob: 2, cid: 3, x: 4, y: 5 });
  board.toggleHero('dan');
  expect([toasts[1], onPut.mock.calls]).toEqual(['已选满', [['dan', undefined]]]);
});

test('the last hero stays until another one takes the place, who may come from the team itself', () => {
  setTeam({ ann: 2 });
  board.removeHero('ann');
  expect([team(), toasts]).toEqual([',ann,,,', ['至少保留一名灵将']]);
  board.removeHero('ann', { uuid: 'ann', replaceHeroUuid: 'dan' });
  expect([team(), voices]).toEqual([',dan,,,', ['dan']]);
  setTeam({ ann: 1, bob: 2 });
  board.removeHero('ann', { uuid: 'ann', replaceHeroUuid: 'bob' });
  expect([team(), voices]).toEqual(['bob,ann,,,', ['dan']]);
});

test('the owner is asked first, and only the last wish can be confirmed', () => {
  const [askPut, askRemove] = [vi.fn(), vi.fn()];
  setTeam({ ann: 1, bob: 2 }, { askPut, askRemove });
  board.toggleHero('cid');
  board.toggleHero('dan');
  board.toggleHero('ann');
  expect([askPut.mock.calls, askRemove.mock.calls, team()]).toEqual([
    [
      ['cid', 3],
      ['dan', 3],
    ],
    [['ann']],
    'ann,bob,,,',
  ]);
  for (const uuid of ['cid', 'dan', 'dan']) board.confirmPut({ uuid, type: 7 });
  for (const uuid of ['bob', 'ann', 'ann']) board.confirmRemove({ uuid });
  expect([team(), onPut.mock.calls, onRemove.mock.calls.length]).toEqual([
    ',bob,dan,,',
    [['dan', { uuid: 'dan', type: 7 }]],
    1,
  ]);
});

test('a board that leaves changes to its owner shows them when the new team comes, and not before', () => {
  board.keepLocal = false;
  let told: object = {};
  onMove.mockImplementationOnce(() => {
    told = board.snapshot().formation;
  });
  board.placeHero('ann', 5);
  expect([told, team()]).toEqual([{ 1: 'cid', 2: 'bob', 5: 'ann' }, 'ann,bob,,,cid']);
  onMove.mockImplementationOnce(() => board.setTeamMap(new Map([['bob', 4]]))); // the answer is there at once
  board.placeHero('ann', 5);
  expect([team(), seen()]).toEqual([',,,bob,', ',,,寒江,']);
});
