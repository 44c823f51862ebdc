import { beforeEach, expect, test, vi } from 'vitest';
import { veteran } from '../../world/states/veteran';
import { RegisterClass } from '../core/base/RegisterClass';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { hearToasts } from '../core/open/testing';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { clock } from '../engine/headless/drivers';
import { tap } from '../engine/headless/touch';
import { enterGame } from '../testing';
import { UIMgr } from '../ui/view/UIMgr';
import { GameLabel } from '../ui/widgets/GameLabel';
import { GuildWarPhase } from './GuildWarConst';
import { GuildWarFrame } from './GuildWarFrame';
import { goToPhase } from './testing';
import { warFrame } from './warFramePrefab';

const { Adjust, Lock, Battle, Relax } = GuildWarPhase;

@RegisterClass('TestWarView')
class TestWarView extends GuildWarFrame {}
registerPrefabs({ 'TestWarView.prefab.ts': { default: warFrame('TestWarView', 'ui/bg/bg_meadow') } });

let told: unknown[];
/** What the war would have opened over it. */
let opened: string[] = [];
beforeEach(() => {
  told = hearToasts();
  enterGame(veteran);
  UserCacheMgr.Ins.login(1);
  openWar();
  const open = UIMgr.Ins.open.bind(UIMgr.Ins) as (...args: unknown[]) => undefined;
  opened = [];
  vi.spyOn(UIMgr.Ins, 'open').mockImplementation((...args: unknown[]) => {
    if (typeof args[0] !== 'string') return open(...args);
    opened.push(args[0]);
    return undefined;
  });
});

function openWar(): void {
  UIMgr.Ins.open(TestWarView, ViewLayerType.Window);
  clock.advance(1);
}

const view = () => UIMgr.Ins.getView(TestWarView)!;
const press = (button: string) => {
  tap(view().g(button));
  clock.advance(1);
};
const texts = () => ['roundTxt', 'phaseTxt'].map(name => view().c(name, GameLabel).string);

test('a member signs up in the window, which goes with the war from phase to phase', () => {
  press('formationBtn');
  press('enrollBtn');
  press('enrollBtn');
  expect(told).toEqual(['请先报名参战', '报名成功', '当前已报名']);
  expect(texts()).toEqual(['第1轮', '当前报名布阵阶段进行中']);
  goToPhase(Lock);
  press('enrollBtn');
  expect([texts()[1], told.length]).toEqual(['当前锁阵阶段进行中', 3]);
  press('formationBtn');
  expect(opened.at(-1)).toBe('LineupView');
});

test('the result of a round comes once: when its lanes are decided, or later', () => {
  const results = () => opened.filter(name => name === 'GuildWarResultPopup').length;
  const reopen = () => {
    view().close();
    clock.advance(1);
    openWar();
    return results();
  };
  goToPhase(Battle, { seconds: 30 });
  expect(reopen()).toBe(0);
  goToPhase(Battle, { seconds: 165 });
  expect([reopen(), reopen()]).toEqual([1, 1]);
  goToPhase(Relax, { round: 2 });
  expect(reopen()).toBe(2);
  goToPhase(Adjust, { round: 3 });
  expect(reopen()).toBe(2);
});

test('a window that stays open until the war is over closes by itself', () => {
  goToPhase(Relax, { round: 7, seconds: 58 });
  expect(UIMgr.Ins.isOpen(TestWarView)).toBe(true);
  clock.advance(4);
  expect(UIMgr.Ins.isOpen(TestWarView)).toBe(false);
});
