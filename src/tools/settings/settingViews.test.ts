import { beforeEach, expect, test, vi } from 'vitest';
import { LanguageType } from '../../core/enums/LanguageType';
import { toast } from '../../core/open/toast';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Toggle } from '../../engine/components/Toggle';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { CmdType } from '../../platform/CmdType';
import { SDKMgr } from '../../platform/SDKMgr';
import { openView, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { LanguageItem } from './LanguageItem';
import { LanguagePopup } from './LanguagePopup';
import { SettingModule } from './SettingModule';
import { SettingView } from './SettingView';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

let switches: Partial<Record<SwitchKey, unknown>>;
let calls: unknown[];

beforeEach(() => {
  switches = {};
  calls = [];
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockImplementation((key, byDefault) => (switches[key] ?? byDefault) as never);
  const { sdk } = SDKMgr.Ins;
  vi.spyOn(sdk, 'cmd').mockImplementation(({ kind }) => void calls.push(kind));
  vi.spyOn(sdk, 'exitGame').mockImplementation(() => void calls.push('exitGame'));
  vi.spyOn(sdk, 'switchAccount').mockImplementation(() => void calls.push('switchAccount'));
});

function checkedTime(view: SettingView): string {
  const toggle = view.root!.getComponentsInChildren(Toggle).find(({ isChecked }) => isChecked)!;
  return toggle.node.getComponentsInChildren(GameLabel)[0]!.string;
}

test('a switch turns its setting over, and a double tap does it once', () => {
  const view = openView(SettingView);
  for (const name of ['musicBtn', 'musicBtn', 'vibrateBtn']) tap(view.g(name));
  clock.advance(1);
  tap(view.g('vibrateBtn'));
  const { musicOn, soundOn, vibrateOn } = SettingModule.Ins;
  const states = ['musicBtn', 'soundBtn', 'vibrateBtn'].map(name => view.g(name).getChild('state')!);
  expect([musicOn, soundOn, vibrateOn]).toEqual([false, true, true]);
  expect(states.map(node => node.getComponent(GameLabel)!.string)).toEqual(['关', '开', '开']);
});

test.each<[stored: number | undefined, shown: string]>([
  [900, '10分钟'],
  [undefined, '10分钟'],
  [1800, '30分钟'],
  [Number.MAX_VALUE, '永不'],
])('an idle time of %s shows as %s', (stored, shown) => {
  SettingModule.Ins.idleSeconds = stored!;
  expect(checkedTime(openView(SettingView))).toBe(shown);
});

test('the idle time is the box that the player ticks', () => {
  const view = openView(SettingView);
  tap(view.g('idle3'));
  expect([SettingModule.Ins.idleSeconds, checkedTime(view)]).toEqual([Number.MAX_VALUE, '永不']);
  tap(view.g('idle1'));
  expect([SettingModule.Ins.idleSeconds, checkedTime(view)]).toEqual([1200, '20分钟']);
});

test.each<[name: string, set: typeof switches, buttons: string[], calls: unknown[]]>([
  ['none', {}, ['userBtn', 'privacyBtn'], []],
  ['no agreement', { [Switch.AgreementSet]: '' }, [], []],
  ['a hidden one', { [Switch.HideAgreement]: 1 }, [], []],
  ['a way out', { [SwitchKey.ExitBtn]: 1 }, ['userBtn', 'privacyBtn', 'exitBtn'], ['exitGame']],
  [
    'its own way out and accounts',
    { [SwitchKey.ExitBtn]: 1, [Switch.ExitCmd]: 1, [Switch.AccountPanel]: 1 },
    ['userBtn', 'privacyBtn', 'accountBtn', 'exitBtn'],
    ['switchAccount', CmdType.ExitGame],
  ],
])('with %s set by the host', (_, set, buttons, expected) => {
  switches = set;
  const view = openView(SettingView);
  const shown = ['userBtn', 'privacyBtn', 'accountBtn', 'exitBtn'].filter(name => view.g(name).active);
  for (const name of shown.slice(2)) tap(view.g(name));
  expect([shown, calls]).toEqual([buttons, expected]);
});

test.each([
  [1, true],
  [2, false],
])('testers get their tools with %i: %s', (value, isOpen) => {
  switches = { [SwitchKey.OpenGM2]: value };
  const view = openView(SettingView);
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  tap(view.g('gmBtn'));
  expect(open.mock.calls.length > 0).toBe(isOpen);
});

test('a new language loads everything anew; English is not there yet', () => {
  const restart = vi.spyOn(engine, 'restart').mockImplementation(() => {});
  const show = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const pick = (place: number) => {
    const popup = openView(LanguagePopup);
    tap(popup.root!.getComponentsInChildren(LanguageItem)[place]!.pickBtn.node);
    clock.advance(1);
    return [SettingModule.Ins.language, UIMgr.Ins.isOpen(LanguagePopup), restart.mock.calls.length];
  };
  expect(pick(1)).toEqual([LanguageType.Chinese, true, 0]);
  expect(pick(3)).toEqual([LanguageType.Chinese, false, 0]);
  expect(pick(2)).toEqual([LanguageType.TraditionalChinese, true, 1]);
  expect(show).toHaveBeenCalledOnce();
});

test.each(['SettingView', 'LanguagePopup'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
