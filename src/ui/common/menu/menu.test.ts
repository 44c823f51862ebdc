import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { OpenConditionType } from '../../../core/enums/OpenConditionType';
import { toast } from '../../../core/open/toast';
import { FunctionOpenTable } from '../../../core/tables/FunctionOpenTable';
import { BattleType } from '../../../data/BattleType';
import { FeatureId } from '../../../data/FeatureId';
import { RedDotKey } from '../../../data/RedDotKey';
import { Prefab } from '../../../engine/assets/Prefab';
import { engine } from '../../../engine/Engine';
import { tap } from '../../../engine/headless/touch';
import { instantiate } from '../../../engine/instantiate';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { startUI } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { RedDotMgr } from '../reddot/RedDotMgr';
import { MainMenuBar } from './MainMenuBar';
import { menuBar } from './menuBar';
import { menuPort } from './menuPort';

let bar: MainMenuBar;
let calls: unknown[][];

beforeEach(() => {
  const root = instantiate(new Prefab(menuBar('bar')));
  startUI().root!.addChild(root);
  calls = [];
  vi.spyOn(MainStateMgr.Ins, 'state', 'get').mockReturnValue(FeatureId.Hero);
  vi.spyOn(MainStateMgr.Ins, 'setState').mockImplementation((...args) => void calls.push(args));
  bar = new MainMenuBar();
  bar.init(root);
  bar.openAll();
  bar.showRoot();
  engine.step();
});

const button = (name: string) => bar.root!.getChild(name)!;
const widths = () => bar.root!.children.map(({ width }) => width);

test('the button of the present screen is the large one', () => {
  expect(widths()).toEqual([134, 163, 134, 134, 134]);
  MainStateMgr.Ins.emit(MainStateEventType.StateChanged, FeatureId.ChallengeTab);
  expect(widths()).toEqual([134, 134, 134, 134, 163]);
  MainStateMgr.Ins.emit(MainStateEventType.StateChanged, FeatureId.Bag);
  expect(widths()).toEqual([134, 134, 134, 134, 134]);
});

test('a tap leads to another screen, and nowhere on the present one', () => {
  tap(button('heroBtn'));
  tap(button('equipBtn'));
  expect(calls).toEqual([[FeatureId.Equip, undefined]]);
});

test('a screen that is not open yet only says so', () => {
  FunctionOpenTable.parse(`${'\r\n'.repeat(4)}${FeatureId.Equip}\t\t\t\t0\t0\t[${OpenConditionType.Enable}]\t0`);
  onTestFinished(() => FunctionOpenTable.parse(''));
  const show = vi.spyOn(toast, 'show').mockReturnValue();
  tap(button('equipBtn'));
  expect([calls, show.mock.calls]).toEqual([[], [['敬请期待']]]);
});

test.each<[name: string, open: string[], fighting: BattleType[], isReentry: boolean]>([
  ['does nothing without a window', [], [], false],
  ['leads back from a mode', ['DemonTowerView'], [], true],
  ['does not interrupt a battle', ['DemonTowerView', 'TowerEntryView'], [BattleType.DemonTower], false],
  ['does not interrupt either of two kinds', ['BossEventView'], [BattleType.Calamity], false],
  ['leads back although another mode is fighting', ['DuelHallView'], [BattleType.Calamity], true],
])('the battle button %s', (_, open, fighting, isReentry) => {
  vi.spyOn(UIMgr.Ins, 'isOpen').mockImplementation(view => open.includes(String(view)));
  vi.spyOn(menuPort, 'isBattleRunning').mockImplementation(type => fighting.includes(type));
  tap(button('battleBtn'));
  expect(calls).toEqual([[FeatureId.ChallengeTab, isReentry]]);
});

test('red dots show their counts until the player leaves the game', () => {
  const dots = RedDotMgr.Ins;
  const textOf = (name: string) => {
    const label = button(name)
      .getComponentsInChildren(GameLabel)
      .find(({ node }) => node.name === 'redNum')!;
    return label.node.active ? label.string : '';
  };
  dots.registerDotCheck(RedDotKey.MenuHero, () => 7);
  dots.registerDotCheck(RedDotKey.MenuBattle, () => 100);
  for (const key of [RedDotKey.MenuHero, RedDotKey.MenuBattle]) dots.refreshDot(key);
  expect(['riskBtn', 'heroBtn', 'equipBtn', 'battleBtn'].map(textOf)).toEqual(['', '7', '', '···']);
  MainStateMgr.Ins.emit(MainStateEventType.Restarting);
  expect([dots.getDotNode(RedDotKey.MenuHero).img, bar.root!.active]).toEqual([undefined, false]);
});
