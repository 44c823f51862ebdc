import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../world/game/adventure/adventure';
import { gm } from '../../world/game/gm/gm';
import { Heroes } from '../../world/game/hero/heroes';
import type { Player } from '../../world/game/server/Player';
import { Weapons } from '../../world/game/treasure/Weapons';
import { RiskModule } from '../adventure/RiskModule';
import { CrossDuelModule } from '../arena/duel/CrossDuelModule';
import { BagModule } from '../bag/BagModule';
import { mainPort } from '../boot/login/mainPort';
import { GameMgr } from '../boot/session/GameMgr';
import { ModuleRegistry } from '../core/base/ModuleRegistry';
import { toast } from '../core/open/toast';
import { toolsCode } from '../core/settings';
import { TimeMgr } from '../core/time/TimeMgr';
import { AttrId } from '../data/AttrId';
import { DemonCaveModule } from '../dungeon/cave/DemonCaveModule';
import { CanyonModule } from '../dungeon/invasion/CanyonModule';
import { DemonTowerModule } from '../dungeon/tower/DemonTowerModule';
import { clock } from '../engine/headless/drivers';
import { tap } from '../engine/headless/touch';
import { HeroModule } from '../hero/HeroModule';
import { platformPort } from '../platform/platformPort';
import { RoleModule } from '../player/RoleModule';
import { enterGame, logIn } from '../testing';
import { SettingView } from '../tools/settings/SettingView';
import { MagicModule } from '../treasure/magic/MagicModule';
import { openView } from '../ui/view/testing';
import { UIMgr } from '../ui/view/UIMgr';
import { ask } from './ask';
import { GMCommand } from './GMCommand';
import { AccountInfoPopup } from './screen/AccountInfoPopup';
import { AccountInfoView } from './screen/AccountInfoView';

const BOOK = 30000002;

let player: Player;
let toasts: string[];

beforeEach(() => {
  player = enterGame();
  toasts = [];
  toast.show = text => void toasts.push(text);
});

const run = (word: string, ...params: string[]) => GMCommand[word]!(params);

// ---------------------------------------------------------------- who gets there

test.each<[page: string, devMode: true | undefined, switches: Record<string, number>, before: boolean, after: boolean]>(
  [
    ['a release', undefined, {}, false, false],
    ['a release, whatever its server says of developers', undefined, { OpenGM: 1 }, false, false],
    ['a release whose server lets its players test', undefined, { OpenGM2: 1 }, false, true],
    ['a developer’s page', true, { OpenGM: 1 }, true, true],
  ],
)('the testers’ button floats over the game, or comes by the settings: %s', (_, devMode, switches, before, after) => {
  globalThis.devMode = devMode;
  platformPort.config = () => ({ platformId: 0, channel: 'test', switches });
  const isThere = () => UIMgr.Ins.isOpen('GmButtonView');
  mainPort.openTools();
  clock.advance(1);
  expect([isThere(), UIMgr.Ins.isOpen('IdleWatcherView')]).toEqual([before, true]);
  tap(openView(SettingView).g('gmBtn'));
  clock.advance(1);
  expect(isThere()).toBe(after);
});

test('the panel leads to the tools only those who tap the code, and after a wrong digit nobody', () => {
  const tapCode = (digits: string) => {
    const panel = openView(AccountInfoPopup);
    for (const digit of digits) tap(panel.g(`gm${digit}${digit}`));
    clock.advance(1);
    const isOpen = UIMgr.Ins.isOpen(AccountInfoView);
    UIMgr.Ins.close(AccountInfoView);
    UIMgr.Ins.close(panel.name);
    clock.advance(1);
    return isOpen;
  };
  const wrong = toolsCode.startsWith('1') ? '2' : '1';
  expect(['', wrong + toolsCode, toolsCode].map(tapCode)).toEqual([false, false, true]);
});

// ---------------------------------------------------------------- what they are for

test('a new player is brought to any stage, and the game shows it at once', () => {
  ask('changeHangUpSectionId', { sectionId: 41, round: 2 });
  const { stage, wave } = RiskModule.Ins.stageInfo!;
  expect([stage, wave, player.get(Adventure).stage]).toEqual([41, 2, 41]);
  ask('changeHangUpSectionId', { sectionId: 4000, round: 1 });
  expect([toasts.length, RiskModule.Ins.stageInfo!.stage]).toEqual([1, 41]);
});

test('the day is set from inside the game, which goes on with the new one', () => {
  const date = () => TimeMgr.Ins.formatDateTime(TimeMgr.Ins.serverTime()).slice(0, 16);
  GameMgr.Ins.setServerTime(TimeMgr.Ins.serverTime(), '+08');
  const onReset = vi.spyOn(RoleModule.Ins, 'onReset');
  run('serverCrossDay', '2031-05-06 20:00');
  expect([date(), onReset.mock.calls]).toEqual(['2031-05-06 20:00', [[true]]]);
  run('serverCrossDay');
  expect([date(), onReset.mock.calls]).toEqual(['2031-05-07 20:00', [[true], [true]]]);
  run('serverCrossDay', 'tomorrow');
  expect([date(), toasts.at(-1)]).toEqual(['2031-05-07 20:00', '时间格式不对']);
});

test.each<[what: string, params: string[], gain: number, toast: string[]]>([
  ['by id', [`${BOOK}`, '', '3'], 3, []],
  ['by name', ['', '经验丹', '4'], 4, []],
  ['the id counts', [`${BOOK}`, '召唤令', '5'], 5, []],
  ['nothing less than nothing', [`${BOOK}`, '', '-1'], 0, ['num < 0']],
  ['nothing unknown', ['0', '没有这个', '1'], 0, ['找不到配置']],
])('items are handed out: %s', (_, params, gain, expected) => {
  const before = BagModule.Ins.itemCount(BOOK);
  run('addItem', ...params);
  UIMgr.Ins.close('RewardPopup');
  expect([BagModule.Ins.itemCount(BOOK) - before, toasts]).toEqual([gain, expected]);
});

test('everything at once comes in portions that the server takes', () => {
  const command = vi.spyOn(gm.handlers as Record<string, (request: { extra: string }) => object>, 'command');
  run('$item9999');
  const portions = command.mock.calls.map(([{ extra }]) => JSON.parse(JSON.parse(extra).rewards).length);
  expect(portions.length).toBeGreaterThan(1);
  expect(portions.slice(0, -1).every(size => size === 20) && portions.at(-1)! <= 20).toBe(true);
});

test('all heroes grow as far as they can, and the game knows it', () => {
  const { power } = RoleModule.Ins.info!;
  ask('UpHeroMax', { level: 150, star: 40 });
  expect(RoleModule.Ins.info!.power).toBeGreaterThan(2 * power);
  const hero = HeroModule.Ins.placedHeroes()[0]!;
  run('customTransformHero', '1', '1');
  expect([hero.level, HeroModule.Ins.placedHeroes()[0]!.transformLevel]).toEqual([150, 6]);
  ask('UpHeroMax', { level: 150, star: 39 });
  expect(toasts.length).toBe(1);
});

test('a hero gets whatever attributes a tester wants', () => {
  const hero = () => HeroModule.Ins.placedHeroes()[0]!;
  const [attack, power] = [() => hero().attrs?.getByKey(AttrId.Atk) ?? 0, RoleModule.Ins.info!.power];
  const before = attack();
  run('addAttr', '0', '[[1,5000]]');
  run('addAttr', '1', '[[1,');
  expect([attack(), toasts]).toEqual([before, ['属性格式不对']]);
  run('addAttr', '1', '[[1,5000]]');
  expect([attack() >= before + 5000, RoleModule.Ins.info!.power > power]).toEqual([true, true]);
});

test('a new hero joins the team only where there is room', () => {
  const team = () => HeroModule.Ins.posArray.filter(Boolean).length;
  const before = [team(), HeroModule.Ins.firstFreePos > 0];
  run('addKind');
  expect([before, team()]).toEqual([[4, true], 5]);
});

test.each<[feature: string, left: () => number]>([
  ['CrossDuel', () => CrossDuelModule.Ins.info!.times],
  ['DemonTower', () => DemonTowerModule.Ins.info!.timesInfo!.times],
  ['DemonCave', () => DemonCaveModule.Ins.info!.cTimes],
  ['Canyon', () => CanyonModule.Ins.info!.cTimes],
])('a tester has used %s so often, and may so often', (feature, left) => {
  run('setFeatureCount', feature, '2', '9');
  clock.advance(1);
  expect(left()).toBe(7);
});

test('heroes outside the team leave, and what they wore lies in the bag', () => {
  const heroes = player.get(Heroes);
  const idle = heroes.all.find(({ pos }) => !pos)!;
  const [weapon] = player.get(Weapons).add(110000201, 1);
  player.get(Weapons).wear(weapon!, idle.uuid);
  ask('ClearHeroBag', {});
  ModuleRegistry.Ins.signOutAll();
  logIn();
  expect(HeroModule.Ins.heroes.length).toBe(heroes.team.filter(Boolean).length);
  expect(MagicModule.Ins.getWeapon(weapon!.uuid)!.heroUuid).toBe('');
});
