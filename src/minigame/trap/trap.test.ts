import { beforeEach, expect, test, vi } from 'vitest';
import { answerAsset } from '../../../world/assets/answerAsset';
import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { drivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { clock, files } from '../../engine/headless/drivers';
import { drag, press, release, tap } from '../../engine/headless/touch';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { TrapDefenseLevelView } from './TrapDefenseLevelView';
import { TrapDefenseModel } from './TrapDefenseModel';
import { TrapDefenseMonster } from './TrapDefenseMonster';
import { TrapDefenseResultView } from './TrapDefenseResultView';
import { heroList, nearestInReach } from './trapBoard';
import { savedLevel, saveLevel } from './trapProgress';

registerPrefabs(import.meta.glob(['./*.prefab.ts', '../../ui/common/item/*.prefab.ts'], { eager: true }));

/** Cards. */
const [SWORD, AXE, BOW, STAFF] = [0, 1, 2, 3];

let view: TrapDefenseLevelView;
const model = () => TrapDefenseModel.Ins;
const result = () => UIMgr.Ins.getView(TrapDefenseResultView);
const monsters = () => model().monsters.shown;
const brain = (index: number) => monsters()[index]!.getComponent(TrapDefenseMonster)!;
const standing = () => view.g('traps').children.filter(({ active }) => active).length;

beforeEach(() => {
  for (const name of ['monster_3', '1001', '1006', '1007', '1009']) {
    const [skeleton, atlas] = [`model/${name}/${name}.json`, `model/${name}/0.24/${name}.atlas`];
    files.add({ [skeleton]: answerAsset(skeleton)!.body, [atlas]: answerAsset(atlas)!.body });
  }
  view = openView(TrapDefenseLevelView);
});

function place(card: number, slot: number): void {
  press(view.g(`card${card}`));
  drag(view.g(`slot${slot}`).toWorld());
  release();
}

/** Places one hero after the other, as soon as there is the energy, until the level is over. */
function play(...plan: [card: number, slot: number][]): void {
  tap(view.g('startBtn'));
  for (let seconds = 0; !result()?.isShown && seconds < 200; seconds++) {
    while (plan.length && heroList[plan[0]![0]]!.costNum <= model().costNum) place(...plan.shift()!);
    clock.advance(1);
  }
  clock.advance(1);
}

/** What the result says, after the button that leads on has been tapped. */
function goesOn(button = 'mainBtn'): string[] {
  const window = result()!;
  const texts = [window.c('title', GameLabel).string, window.c(button, ColorBtn).string];
  tap(window.g(button));
  clock.advance(1);
  return texts;
}

const next = ['恭喜通关', '下一关'];

test('the player wins level after level, and goes on to the login', () => {
  const login = vi.fn();
  LoginFlow.Ins.on(LoginFlowEventType.ShowLoginScene, login, login);
  play([BOW, 5], [AXE, 4]);
  expect(goesOn()).toEqual(next);
  expect([view.c('title', GameLabel).string, model().costNum, standing()]).toEqual(['第2关', 60, 0]);
  play([SWORD, 1], [SWORD, 2], [SWORD, 3], [SWORD, 4], [SWORD, 5], [SWORD, 6]);
  expect(goesOn()).toEqual(next);
  play([BOW, 1], [BOW, 2], [BOW, 3], [BOW, 4], [BOW, 5], [BOW, 6]);
  expect(login).not.toHaveBeenCalled();
  expect(goesOn()).toEqual(next);
  expect([login.mock.calls.length, view.isShown, savedLevel()]).toEqual([1, false, 3]);
});

test('who lets a monster go with a box tries again; from level 2 on the login is open, too', () => {
  play();
  expect(result()!.g('passBtn').active).toBe(false);
  expect(goesOn()).toEqual(['挑战失败', '重新开始']);
  expect([view.c('title', GameLabel).string, monsters().length, model().KillNum]).toEqual(['第1关', 0, 0]);

  saveLevel(2);
  UIMgr.Ins.close(TrapDefenseLevelView);
  view = openView(TrapDefenseLevelView);
  play();
  const login = vi.fn();
  LoginFlow.Ins.on(LoginFlowEventType.ShowLoginScene, login, login);
  expect(goesOn('passBtn')).toEqual(['挑战失败', '跳过']);
  expect([login.mock.calls.length, view.isShown, result()]).toEqual([1, false, undefined]);
});

test('a hero is dragged to a free slot, or its card is tapped and then the slot', () => {
  const tip = view.g('tips');
  clock.advance(3);
  tap(view.g(`card${SWORD}`));
  tap(view.g('slot2'));
  expect([standing(), model().costNum]).toEqual([1, 40]);

  place(SWORD, 2); // somebody stands there
  press(view.g(`card${SWORD}`));
  drag({ x: 360, y: 1000 }); // no slot
  release();
  expect([standing(), model().costNum, model().selectedHero, tip.active]).toEqual([1, 40, -1, false]);

  place(STAFF, 1);
  place(SWORD, 3);
  expect([standing(), model().costNum, view.c('tipsLb', GameLabel).string, tip.active]).toEqual([
    2,
    0,
    '能量不足',
    true,
  ]);
  clock.advance(2.1);
  expect(tip.active).toBe(false);

  // A finger never rests quite still.
  const card = view.g(`card${BOW}`).toWorld();
  for (const selected of [BOW, -1]) {
    press(card);
    drag({ x: card.x + 5, y: card.y });
    release();
    expect(model().selectedHero).toBe(selected);
  }
});

test('the hand that shows what to do points at card and slot, also when the phone is turned', () => {
  const points = () => {
    const places = Array.from({ length: 150 }, () => {
      clock.advance(1 / 30);
      return view.g('finger').toWorld().y;
    });
    return [Math.min(...places) - view.g('card2').toWorld().y, Math.max(...places) - view.g('slot2').toWorld().y];
  };
  const { width, height } = engine.screen.visible;
  engine.resize(height, width);
  const [atCard, atSlot] = points();
  engine.resize(width, height);
  expect([Math.abs(atCard!) < 20, Math.abs(atSlot!) < 20]).toEqual([true, true]);
});

test('nothing moves in a pause, and afterwards only those come who had not come yet', () => {
  saveLevel(3);
  UIMgr.Ins.close(TrapDefenseLevelView);
  view = openView(TrapDefenseLevelView);
  tap(view.g('startBtn'));
  clock.advance(4.5); // two of three are there
  const places = () => monsters().map(({ x, y }) => [x, y]);
  tap(view.g('pauseIcon'));
  const before = places();
  clock.advance(20);
  expect([before.length, places()]).toEqual([2, before]);
  tap(view.g('pauseIcon'));
  clock.advance(4);
  expect([monsters().length, view.c('waveLb', GameLabel).string]).toEqual([3, '波数:2/3']);
});

test('Start after a pause doesn’t send a wave twice', () => {
  tap(view.g('pauseIcon'));
  tap(view.g('pauseIcon'));
  clock.advance(3);
  tap(view.g('startBtn'));
  clock.advance(5);
  expect(monsters().length).toBe(1);
});

test('whoever falls with a box drops it, and the next one turns back with it', () => {
  saveLevel(2);
  UIMgr.Ins.close(TrapDefenseLevelView);
  view = openView(TrapDefenseLevelView);
  tap(view.g('startBtn'));
  clock.advance(2 + 1.5 + 14.8); // the first one has been to the treasure, the second one comes towards it
  const [first, second] = [brain(0), brain(1)];
  expect([first.wantsBox, second.wantsBox]).toEqual([false, true]);
  first.damage(60);
  first.damage(60);
  clock.advance(1);
  expect([model().KillNum, second.wantsBox]).toEqual([1, false]);
  const { x } = second.node;
  clock.advance(0.5);
  expect(second.node.x).toBeGreaterThan(x);
  expect(view.g('boxes').children.some(({ active }) => active)).toBe(false);
});

test('a monster that fell or turned back in a gate can be seen again', () => {
  tap(view.g('startBtn'));
  clock.advance(2 + 1.5 + 690 / 192 + 0.3);
  const monster = brain(0);
  expect(monster.node.opacity).toBe(10);
  monster.pickUpBox();
  expect(monster.node.opacity).toBe(255);
  monster.node.opacity = 10;
  monster.respawn();
  expect([monster.node.opacity, monster.wantsBox]).toEqual([255, true]);
});

test('a blow on a monster that is gone does nothing', () => {
  tap(view.g('startBtn'));
  clock.advance(4);
  const monster = brain(0);
  model().monsters.hide(monster.node);
  monster.damage(500);
  clock.advance(3);
  expect(model().KillNum).toBe(0);
});

const at = (x: number, y: number) => ({ x, y });

test.each([
  ['the nearest one', [at(50, 79), at(-30, 79), at(70, 79)], 1],
  ['of two as near the one that came later', [at(30, 79), at(-30, 79)], 1],
  ['one at the end of its reach', [at(80, 79)], 0],
  ['nobody farther away', [at(81, 79)], -1],
  ['nobody who is between two rows', [at(0, 143)], -1],
])('a hero strikes %s', (_, others, index) => {
  expect(nearestInReach(at(0, 103), 80, others)).toBe(others[index]);
});

test.each([
  ['a day old', () => clock.set(clock.now() + 86_400_000), 3],
  ['older', () => clock.set(clock.now() + 86_401_000), 1],
  ['of a level that doesn’t exist', () => saveLevel(7), 1],
  ['damaged', () => drivers.storage.set('sbseds1', '{"level":'), 1],
])('a record that is %s', (_, change, level) => {
  saveLevel(3);
  change();
  expect(savedLevel()).toBe(level);
});
