/*
 * Runs formulas through `GuideModule` in an entered game and compares the results with the state
 * of the player, the open views and the nodes on screen. The first tests look at numbers and
 * flags, the last one at shapes, which it converts from the tutorial's frame back to the world.
 * Views open with a delay, so the clock has to advance before they count as shown.
 */
import { beforeEach, expect, test } from 'vitest';
import { RiskModule } from '../../adventure/RiskModule';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { GuideModule } from '../GuideModule';
import type { GuideCircle } from '../shapes/GuideCircle';
import type { GuideRect } from '../shapes/GuideRect';

const run = <T = unknown>(formula: string) => GuideModule.Ins.runFormula(formula) as T;

/** What each formula gives. */
const answers = (formulas: object) => Object.fromEntries(Object.keys(formulas).map(formula => [formula, run(formula)]));

// The game is entered anew for each test, since tests change it: they finish lesson 5, move the
// stage or open views.
beforeEach(() => {
  enterGame();
});

test('formulas know the player', () => {
  // Keys are formulas, values the expected answers. Of 6 heroes, 2 on the bench leave 4 placed; 10
  // pieces of item 30000001 pay for 10 but not for 11.
  const known = {
    'heroCount()': 6,
    'benchHeroCount()': 2,
    'hasKind(109)': true,
    'deployedKindCount(109)': 0,
    'deployedKindCount(401)': 1,
    'deployedHeroTop()': 20,
    'deployedHeroTop(304)': 18,
    'deployedHeroTop(109)': 0,
    'gradeUpSeen(401)': false,
    'levelUpAffordable(1,30,20)': true,
    'levelUpAffordable(1,300,200)': false,
    'summonFree(2)': true,
    'summonTimes(2)': 0,
    'summonerLevel()': 30,
    'summonerCanLevel()': true,
    'itemCount(30000001)': 10,
    'canAfford(1,2,52000,3,30000001,10)': true,
    'canAfford(1,2,52000,3,30000001,11)': false,
    'talismanAffordable(1)': true,
    'talismanAffordable(5)': false,
    'taskClaimable(2)': true,
    'taskClaimable(3)': false,
    'guideDone(0)': true,
    'guideDone(5)': false,
    'localListHas(5)': false,
    'storySeen(5)': false,
    'nameChanged()': false,
    'adventureIdle()': true,
    'boostActive()': false,
    'boostCostCode()': 0,
  };
  expect(answers(known)).toEqual(known);
  run('finishGuide(5)');
  expect(run('guideDone(5)')).toBe(true);
});

// A stage alone stands for wave 0 of the next one: `stagePassed(5)` turns true at stage 6, wave 1,
// while `stagePassed(6,1)` needs wave 2.
test.each([
  [5, 9, [false, false, false]],
  [6, 0, [false, false, false]],
  [6, 1, [true, false, false]],
  [6, 2, [true, true, false]],
  [7, 0, [true, true, false]],
])('at stage %i, wave %i', (stage, wave, passed) => {
  Object.assign(RiskModule.Ins.stageInfo!, { stage, wave });
  expect(['stagePassed(5)', 'stagePassed(6,1)', 'stagePassed(7)'].map(run)).toEqual(passed);
});

test('formulas know what the player looks at', () => {
  // With no window open, `isTopWindow` compares the name with itself and holds, and the tab falls
  // back to -1.
  const closed = { 'windowOpen()': false, 'isTopWindow(BagView)': true, 'viewShown(BagView)': false, 'bagTab()': -1 };
  expect(answers(closed)).toEqual(closed);
  run('openView(BagView)');
  expect(run('viewShown(BagView)')).toBe(false); // it is on its way
  clock.advance(1);
  const open = { 'windowOpen()': true, 'isTopWindow(BagView)': true, 'viewShown(BagView)': true, 'bagTab()': 8 };
  expect(answers(open)).toEqual(open);
  expect(run('isTopWindow(TaskPopup)')).toBe(false);
  expect([run('bagItemIndex(30000001)'), run('bagItemIndex(1)')]).toEqual([expect.any(Number), -1]);
});

test('targets lie where their nodes do, seen from the upper right corner', () => {
  MainStateMgr.Ins.openMainMenu();
  // `nodeRect` gives a rectangle without size while its view is in transition, so the menu has to
  // arrive first.
  clock.advance(1);
  const boxOf = (formula: string) => {
    const { center, size } = run<GuideRect>(formula);
    // The screen is 720 by 1280 and the frame starts at its upper right corner, so a centre of
    // (-360, -640) becomes (360, 640).
    return [center.x + 720, center.y + 1280, size.width, size.height].map(Math.round);
  };
  const placeOf = (view: string, name: string) => {
    const { center, width, height } = UIMgr.Ins.getView(view)!.g(name).worldRect();
    return [center.x, center.y, width, height].map(Math.round);
  };
  const chest = placeOf('HangupView', 'incomeBtn') as [number, number, number, number];
  expect(boxOf('nodeRect(HangupView,incomeBtn)')).toEqual(chest);
  expect(boxOf('rectOf(findNode(HangupView,incomeBtn))')).toEqual(chest);
  expect(boxOf('childRect(findNode(HangupView,HomeIncome),0)')).toEqual(chest);
  // a button of the menu has its origin at its lower edge
  expect(boxOf('nodeRect(MainMenuView,heroBtn)')).toEqual(placeOf('MainMenuView', 'heroBtn'));
  expect(boxOf('screenRect(1)')).toEqual([360, 640, 720, 1280]);
  const self = 'nodePos(HangupView,incomeBtn)';
  // The same point twice leaves only the room around it: 2 * 30 = 60 each way, moved by (10, -20).
  expect(boxOf(`rectBetween(${self},${self},10,-20,30)`)).toEqual([chest[0] + 10, chest[1] - 20, 60, 60]);
  expect(boxOf('getRect(rolePos(),40,50,1,2)').slice(2)).toEqual([40, 50]);
  expect(run<GuideCircle>(`circleAt(${self},30)`).radius).toBe(30);
  expect(run<GuideRect>('screenRect(0)').valid).toBe(false);
  // A missing node still gives a rectangle here, whereas `rectOf` and `childAt` below give
  // undefined.
  expect(run<GuideRect>('nodeRect(HangupView,nowhere)').size).toEqual({ width: 0, height: 0 });
  expect(['rectOf(mainButton(FESTIVAL_BOX))', 'childAt(findNode(HangupView,HomeIncome),1)'].map(run)).toEqual([
    undefined,
    undefined,
  ]);
});
