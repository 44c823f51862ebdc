/*
 * Tests the lap board from its rules up to the played view. The first tests call the goal
 * functions directly and drive a lone walker with single ticks. The later ones start with begin(),
 * which enters a game, opens the view and returns probes for the figure's place, the bag, the
 * reward popup and the touch block. Time passes only through the ticks and clock.advance(), so the
 * seconds given there decide which stage of a throw is seen.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { TickMgr } from '../../../core/time/TickMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { PointLike } from '../../../engine/math';
import { Node } from '../../../engine/Node';
import type { Class } from '../../../engine/registry';
import { enterGame } from '../../../testing';
import { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { RewardListPopup } from '../../../ui/common/reward/RewardListPopup';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { AnyView } from '../../../ui/view/ViewRegistry';
import { ActModule } from '../../ActModule';
import { drawItem } from '../drawItem';
import { ActLapBoardView } from './ActLapBoardView';
import { BoardRewardParts } from './BoardRewardCell';
import { BoardRoleVo, BoardWalker } from './BoardWalker';
import { ItemTipCountPopup } from './ItemTipCountPopup';
import { gridToLocal, layoutOf } from './lapBoardLayouts';
import { currentGoal, goalRows, type LapConfig, type LapData } from './laps';
import { sampleLaps } from './sampleLaps';

const ACT = EATYE.Act343;
const [, ITEM] = drawItem;

// ---------------------------------------------------------------- rules

const { UNFINISHED, CANGET, RECEIVED } = GoodsState;

// With 5 laps and only goal 1 claimed, the search passes 1 and stops at 3, which is reached but
// not claimed. With 40 laps and all claimed it finds nothing, so the last goal is returned as
// received.
test.each<[string, LapData, [goal: number, GoodsState]]>([
  ['begins with the first goal', {}, [1, UNFINISHED]],
  ['offers what has been reached, the first one first', { laps: 5, got: [1] }, [3, CANGET]],
  ['goes on to the next goal', { laps: 5, got: [1, 3, 5] }, [10, UNFINISHED]],
  ['stays with the last one', { laps: 40, got: [1, 3, 5, 10, 15, 20, 30] }, [30, RECEIVED]],
  ['takes an empty record for an empty list', { laps: 1, got: {} as number[] }, [1, CANGET]],
])('the board %s', (_, data, expected) => {
  const { goal, state } = currentGoal(sampleLaps, data);
  expect([goal, state]).toEqual(expected);
});

// With pages of 5, four claims round up to 5 rows. The fifth completes the page, so 6 rounds up to
// 10, but the sample has just 7 goals. No claims count as one, which is why pages of 1 begin with
// 2 rows.
test.each([
  [5, 0, 5],
  [5, 4, 5],
  [5, 5, 7],
  [1, 0, 2],
  [1, 3, 4],
])('with pages of %i and %i goals claimed %i goals are listed', (page, claimed, count) => {
  // Entry 5 of the config is the page size; with() returns a changed copy, so the shared sample
  // stays as it is.
  const config = sampleLaps.with(5, page) as unknown as LapConfig;
  // The number of claims is what counts here, so the same lap may fill the whole list.
  expect(goalRows(config, { got: Array<number>(claimed).fill(1) }).length).toBe(count);
});

/**
 * The child has to be called "role" and carry the model component, because the walker's init()
 * looks for both.
 */
function walkerAt(x: number, y: number) {
  const figure = new Node('figure');
  const role = new Node('role');
  role.addComponent(SpineModelComponent);
  figure.addChild(role);
  const walker = new BoardWalker();
  walker.init(Object.assign(new BoardRoleVo(), { x, y }), figure, new Node('board'));
  let arrivals = 0;
  walker.onArrive = () => arrivals++;
  return { walker, state: () => [walker.root!.x, walker.root!.y, arrivals] };
}

// A tick of 0.05 at 400 units a second is a step of 20. Points at 10 and 15 both lie within it, so
// the figure lands on the last and arrives. In the third row the point at 10 is dropped without a
// move, and the whole 20 goes towards 30.
test.each<[string, PointLike[], number[]]>([
  ['nowhere, and is there', [], [0, 0, 1]],
  ['past two near points at once', [{ x: 10, y: 0 }, { x: 15, y: 0 }], [15, 0, 1]], // biome-ignore format: a row each
  [
    'a whole step towards the second point',
    [
      { x: 0, y: 10 },
      { x: 0, y: 30 },
    ],
    [0, 20, 0],
  ],
])('in a step of 20 the figure walks %s', (_, path, expected) => {
  const { walker, state } = walkerAt(0, 0);
  walker.moveTo(path);
  TickMgr.Ins.lateTick(0.05);
  expect(state()).toEqual(expected);
});

test('a figure that is destroyed on its way walks no more', () => {
  const { walker } = walkerAt(0, 0);
  walker.moveTo([{ x: 500, y: 0 }]);
  // Read before destroy(), so that the check doesn't depend on what the walker keeps afterwards. A
  // tick that still reached it would put x at 20.
  const { root } = walker;
  walker.destroy();
  TickMgr.Ins.lateTick(0.05);
  expect(root!.x).toBe(0);
});

// ---------------------------------------------------------------- played

function begin() {
  const player = enterGame();
  const view = openView(ActLapBoardView, { actId: ACT });
  const data = () => ActModule.Ins.getData<LapData>(ACT)!;
  // Finds the stone under the figure, with less than one unit of tolerance for rounding. Between
  // two stones it gives -1.
  const place = () => {
    const { x, y } = view.g('figure').parent!;
    const layout = layoutOf(sampleLaps[6]);
    return layout.loop.path.findIndex(point => {
      const stone = gridToLocal(layout, point);
      return Math.hypot(stone.x - x, stone.y - y) < 1;
    });
  };
  const codes = [ITEM, 30000001, 30000002, 30000007, 30000008, 30000022, 34200004];
  // Compares the client's counts with those in the player's own bag, code by code.
  const isAgreed = () => codes.every(code => BagModule.Ins.itemCount(code) === player.get(Bag).count(code));
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  // Keeps each signal in order; the last one tells whether touches are blocked now, and it is
  // undefined before the first.
  const blocks: boolean[] = [];
  MainStateMgr.Ins.on(MainStateEventType.TouchBlock, (_: MainStateMgr, [isOn]: [boolean]) => blocks.push(isOn), {});
  return { player, view, data, place, isAgreed, shown, isBlocked: () => blocks.at(-1) };
}

test('the figure walks what each of ten dice shows, and then the player sees all rewards at once', () => {
  const { view, data, place, isAgreed, shown, isBlocked } = begin();
  expect(place()).toBe(0);
  tap(view.g('tenBtn'));
  clock.advance(5);
  // The data already holds the final place while the figure is still on its way.
  expect([shown(), isBlocked(), place() === data().id]).toEqual([undefined, true, false]);
  clock.advance(30);
  expect([shown()! > 5, isBlocked(), place()]).toEqual([true, false, data().id]);
  expect([isAgreed(), data().laps]).toEqual([true, 1]);
});

test('who leaves in the middle has everything, and finds the figure where it would have gone', () => {
  const { view, data, place, isAgreed, shown, isBlocked } = begin();
  tap(view.g('tenBtn'));
  clock.advance(3);
  view.close();
  clock.advance(1);
  const won = shown();
  // Closing the view lifts the block, and the rewards are shown without the rest of the walk.
  expect([won! > 5, isAgreed(), isBlocked()]).toEqual([true, true, false]);
  UIMgr.Ins.close(RewardPopup);
  clock.advance(30);
  openView(ActLapBoardView, { actId: ACT });
  // After reopening, the popup doesn't come a second time.
  expect([shown(), place()]).toEqual([undefined, data().id]);

  tap(view.g('skip'));
  tap(view.g('onceBtn'));
  clock.advance(2);
  expect([isBlocked(), place()]).toEqual([false, data().id]);
});

test('a refused throw leaves the buttons ready', () => {
  const { player, view, data } = begin();
  line.delay = 0.5;
  // Taken on the server's side, so the client still believes it can pay for ten throws and sends
  // them.
  player.get(Bag).take(ITEM, 495); // the client hears of it later
  tap(view.g('tenBtn'));
  clock.advance(2);
  tap(view.g('onceBtn'));
  clock.advance(4);
  // The refused ten leave no trace: the place comes from the single throw alone, which also shows
  // that the button worked again.
  expect(data().id).toBe(3);
});

/**
 * Also closes the popup and gives it half a second, so some callers use it just to clear the
 * screen.
 */
function seen(popup: Class<AnyView>) {
  const isOpen = UIMgr.Ins.isOpen(popup);
  UIMgr.Ins.close(popup);
  clock.advance(0.5);
  return isOpen;
}

test('each reward tells what it is, and those for laps are claimed once', () => {
  const { view, data, isAgreed } = begin();
  const cells = view
    .g('rewards')
    .getComponentsInChildren(BoardRewardParts)
    .filter(({ isLive }) => isLive);
  // A cell shows either its single reward or its building, so the active node tells which popup to
  // expect.
  tap(cells.find(({ reward }) => reward.active)!.reward);
  clock.advance(0.5);
  expect(seen(ItemTipCountPopup)).toBe(true);
  tap(cells.find(({ building }) => building.node.active)!.building.node);
  clock.advance(0.5);
  expect(seen(RewardListPopup)).toBe(true);

  tap(view.g('skip'));
  tap(view.g('tenBtn'));
  clock.advance(15);
  seen(RewardPopup);
  tap(view.g('claimBtn'));
  // A second tap after the claim; the single 1 in the list below shows that it claimed nothing
  // more.
  tap(view.g('goalIcon'));
  clock.advance(1);
  seen(RewardPopup);
  expect([data().got, view.g('claimBtn').active, isAgreed()]).toEqual([[1], false, true]);
});
