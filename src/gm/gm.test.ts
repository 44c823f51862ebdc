import { beforeEach, expect, test } from 'vitest';
import { BagModule } from '../bag/BagModule';
import { BattleModule } from '../battle/view/BattleModule';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { BattleType } from '../data/BattleType';
import { platformPort } from '../platform/platformPort';
import { enterGame } from '../testing';
import { UIMgr } from '../ui/view/UIMgr';
import { GmModule } from './GmModule';
import { GmProxy } from './GmProxy';

const BOOK = 30000002;

beforeEach(() => enterGame());

test.each<[string, boolean, string, Record<string, number>, boolean]>([
  ['a release', false, 'test', { OpenGM: 1 }, false],
  ['a developer’s page', true, 'test', {}, true],
  ['where the server turns them off', true, 'test', { OpenGM: 0 }, false],
  ['another channel', true, 'site', {}, false],
  ['where the server turns them on', true, 'site', { OpenGM: 1 }, true],
])('who has the testers’ tools: %s', (_, devMode, channel, switches, isOn) => {
  globalThis.devMode = devMode;
  platformPort.config = () => ({ platformId: 0, channel, switches });
  expect(GmModule.Ins.isGmOn).toBe(isOn);
  globalThis.devMode = undefined;
});

test('things come into the bag, directly or by the name of a command', () => {
  const before = BagModule.Ins.itemCount(BOOK);
  GmProxy.Ins.sendAddRewards({ rewards: JSON.stringify([[3, BOOK, 5]]) });
  GmModule.Ins.send('test', 'addItem', { code: BOOK, num: 2 });
  GmModule.Ins.send('test', 'noSuchThing', {});
  UIMgr.Ins.close('RewardPopup');
  expect(BagModule.Ins.itemCount(BOOK)).toBe(before + 7);
});

test('a test battle is shown as soon as it comes', () => {
  GmProxy.Ins.sendTestBattle({ attacks: [{ code: 904001 }], defends: [{ code: 914001 }] });
  expect(BattleModule.Ins.getBattleConfig(BattleType.Gm)?.name).toBe('测试战斗');
});

test('what was typed is there again, for this player only', () => {
  UserCacheMgr.Ins.login(1);
  GmModule.Ins.setParam('资源', 0, 1, '77');
  GmModule.Ins.saveCache();
  GmModule.Ins.onLogout();
  GmModule.Ins.onLogin();
  expect([GmModule.Ins.getParam('资源', 0, 1), GmModule.Ins.getParam('资源', 0, 2)]).toEqual(['77', '']);
});
