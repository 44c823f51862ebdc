import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startWorld } from '../../world/main';
import { fillStages } from '../adventure/testing';
import { engine } from '../engine/Engine';
import { SettingModule } from '../tools/settings/SettingModule';
import { AudioMgr } from '../ui/audio/AudioMgr';
import { troublesOf } from '../ui/view/testing';
import { UIMgr } from '../ui/view/UIMgr';
import { LoginFlowEventType } from './config/LoginFlowEventType';
import { AgentMgr } from './login/AgentMgr';
import { LoginFlow } from './login/LoginFlow';
import { pass, startGame } from './login/testing';
import '../features';

let world: Awaited<ReturnType<typeof startWorld>>;
beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.close());

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  AgentMgr.Ins.abandon();
  engine.resize(720, 1280);
  engine.setDesignSize(720, 1280, 'width');
});

test.each([
  ['a narrow', 1080, 2400, [720, 1600], false],
  ['the design’s own', 1080, 1920, [720, 1280], false],
  ['a wide', 1080, 1800, [720, 1280], true],
] as const)('%s screen shows the whole game', async (_, width, height, visible, hasSides) => {
  engine.resize(width, height);
  startGame(world);
  await pass(0.5);
  expect([ndRoot.width, ndRoot.height]).toEqual(visible);
  expect(UIMgr.Ins.isOpen('SideFrameView')).toBe(hasSides);
});

test('each login begins at the same volumes', async () => {
  startGame(world);
  await pass(0.2);
  Object.assign(SettingModule.Ins, { bgmVolume: 0.1, soundVolume: 0.1, musicOn: false });
  LoginFlow.Ins.emit(LoginFlowEventType.LoginDone, {});
  await pass(1.1);
  const { bgmVolume, voiceVolume, soundVolume, musicEnabled } = AudioMgr.Ins;
  expect([bgmVolume, voiceVolume, soundVolume, musicEnabled]).toEqual([0.7, 1, 0.9, false]);
});

test('JSON without content is an empty list, and what is no text is taken as it is', async () => {
  startGame(world);
  await pass(0.1);
  const list = [1];
  const parse = JSON.parse as (value: unknown, reviver?: (key: string, value: unknown) => unknown) => unknown;
  expect([parse(''), parse(undefined), parse(null), parse(' [1, 2]\n'), parse(list) === list]).toEqual([
    [],
    [],
    [],
    [1, 2],
    true,
  ]);
  expect(parse('[1,2]', (_, value) => (typeof value === 'number' ? -value : value))).toEqual([-1, -2]);
  expect(() => parse('[1')).toThrow(SyntaxError);
});

test.each(['LoginHoldView', 'HangupView', 'MainMenuView'])('%s leaves nothing behind', name => {
  fillStages();
  expect(troublesOf(name)).toEqual([]);
});
