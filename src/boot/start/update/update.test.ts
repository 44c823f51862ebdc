import { beforeEach, expect, test, vi } from 'vitest';
import { pack } from '../../../core/codec/QuickLz';
import { encodeUtf8 } from '../../../core/codec/utf8';
import { build, deviceKeys, startScript } from '../../../core/settings';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { Label } from '../../../engine/components/Label';
import { ProgressBar } from '../../../engine/components/ProgressBar';
import { drivers } from '../../../engine/drivers';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { openView, startUI } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { agentDefaults } from '../../config/agentDefaults';
import { HostConfig } from '../../config/HostConfig';
import { makeJsonTolerant } from '../../login/tolerantJson';
import { digestOf } from '../native/digest';
import { type NativeShell, type NativeUpdater, native, type UpdateEvent } from '../native/NativeShell';
import { runNativeScripts } from '../native/nativeScripts';
import { HotUpdater } from './HotUpdater';
import { HotUpdateView } from './HotUpdateView';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

const STAMP = '202408201121';
const NEWER = '202409010930';
const manifest = {
  version: '24.0820.1121',
  packageUrl: 'http://cdn/game/formal/24.0820.1121/',
  manifestUrl: 'http://cdn/game/formal/v24.0820.1121_24.0820.1121/update.json',
  assets: {},
};

/** An app with these files. What the game asks of its updater is noted. */
class Shell implements NativeShell {
  asked: string[] = [];
  compare!: (local: string, remote: string) => number;
  texts = new Map<string, string>();
  updater: NativeUpdater = {
    isNew: true,
    loadManifest: text => {
      this.updater.manifest = { packageUrl: JSON.parse(text).packageUrl, searchPaths: ['/data/new/'] };
    },
    update: () => this.asked.push('update'),
    loadFailedAssets: () => this.asked.push('again'),
  };
  files = {
    writablePath: '/data/',
    searchPaths: ['/app/'],
    exists: (path: string) => this.texts.has(path),
    readText: (path: string) => this.texts.get(path)!,
    readBytes: (path: string) => encodeUtf8(this.texts.get(path) ?? ''),
    writeText: (path: string, text: string) => void this.texts.set(path, text),
  };

  getText(_address: string, onText: (text: string) => void) {
    onText('globalThis.corrected = true');
  }

  createUpdater(_folder: string, compare: (local: string, remote: string) => number) {
    this.compare = compare;
    return this.updater;
  }

  tell(kind: UpdateEvent['kind'], details: Partial<UpdateEvent> = {}) {
    this.updater.onEvent?.({ kind, ...details });
  }
}

let shell: Shell;

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  for (const name of ['$clog', '$cloge'] as const) vi.spyOn(globalThis, name).mockImplementation(() => {});
  native.nativeShell = shell = new Shell();
  shell.texts.set('/data/v202408201121/update.json', JSON.stringify(manifest));
  globalThis.$isNative = true;
  globalThis.mkVer = STAMP;
  globalThis.agent = { ...agentDefaults, updateVer: NEWER };
});

test('an app names its build and its channel, and runs no script that it does not know', () => {
  build.stamp = STAMP;
  startScript.url = 'http://maker/start.js';
  drivers.storage.set(deviceKeys.homeBuild, 'true');
  shell.files.readBytes = () => pack(encodeUtf8('{"a":1}'));
  runNativeScripts(shell);
  clock.advance(0.1);
  expect(globalThis).toMatchObject({ _mkVer_: STAMP, $resTab: { a: 1 }, $isForeign: false, $h5Channel: 'tollerby' });
  expect(shell.files.searchPaths).toEqual(['/app/', '/data/v202408201121/']);
  expect('corrected' in globalThis).toBe(false);
  startScript.digest = digestOf(encodeUtf8('globalThis.corrected = true'));
  runNativeScripts(shell);
  clock.advance(0.1);
  expect('corrected' in globalThis).toBe(true);
});

test('an app starts without the table of its resources', () => {
  shell.files.readBytes = () => {
    throw new Error('no such file');
  };
  runNativeScripts(shell);
  expect([globalThis.$resTab, globalThis.$h5Channel]).toEqual([undefined, 'tollerby']);
});

test('an update is offered once, to what is newer than the app', () => {
  expect([shell.compare, HotUpdater.Ins!.curVer, globalThis.cdnUrl]).toEqual([undefined, STAMP, 'http://cdn/game/']);
  const pairs = [
    ['24.0820.1121', NEWER],
    [NEWER, '24.0901.0930'],
    ['24.0901.0930', '202407010000'],
  ] as const;
  expect(pairs.map(([local, remote]) => shell.compare(local, remote))).toEqual([-1, 0, 0]);
  drivers.storage.set(deviceKeys.testVersion, '1');
  const asked = [HotUpdater.Ins!.needUpdate(NEWER)];
  drivers.storage.remove(deviceKeys.testVersion);
  for (const version of ['', NEWER, NEWER]) asked.push(HotUpdater.Ins!.needUpdate(version));
  expect(asked).toEqual([false, false, true, false]);
});

test.each([
  ['no manifest', undefined],
  ['an empty one', ''],
  ['half of one', '{"version":'],
])('with %s on the device, the one that came with the app counts', (_, text) => {
  makeJsonTolerant();
  shell.texts.delete('/data/v202408201121/update.json');
  if (text !== undefined) shell.texts.set('/data/v202408201121/update.json', text);
  shell.texts.set('assets/update.json', JSON.stringify(manifest));
  HotUpdater.Ins!.tryUpdate(NEWER);
  const { packageUrl } = JSON.parse(shell.texts.get('/data/v202408201121/update.json')!);
  expect([HotUpdater.Ins!.curVer, globalThis.cdnUrl, packageUrl]).toEqual([
    STAMP,
    'http://cdn/game/',
    'http://cdn/game/formal/24.0901.0930/',
  ]);
});

const textOf = (view: HotUpdateView, name: string) => view.c(name, Label).string;

test('the player sees how far it is, and the game starts anew with the new files', () => {
  const restarts = vi.fn();
  engine.on('restart', restarts);
  const view = openView(HotUpdateView);
  const { packageUrl, manifestUrl } = JSON.parse(shell.texts.get('/data/v202408201121/update.json')!);
  expect([packageUrl, manifestUrl, shell.asked]).toEqual([
    'http://cdn/game/formal/24.0901.0930/',
    'http://cdn/game/formal/v24.0820.1121_24.0901.0930/update.json',
    ['update'],
  ]);
  shell.tell('progress', { fraction: Number.NaN });
  expect([textOf(view, 'percent'), textOf(view, 'size')]).toEqual(['0%', '']);
  shell.tell('progress', { fraction: 0.123456, loadedBytes: 1_500_000, totalBytes: 12_000_000 });
  expect([textOf(view, 'percent'), textOf(view, 'size'), textOf(view, 'tip')]).toEqual([
    '12.35%',
    '1.43/11.44M',
    '更新中...',
  ]);
  shell.tell('finished');
  expect([textOf(view, 'percent'), view.c('bar', ProgressBar).progress, textOf(view, 'tip')]).toEqual([
    '100%',
    1,
    '更新成功',
  ]);
  clock.advance(1.1);
  const paths = ['/data/new/', '/app/'];
  expect([shell.files.searchPaths, drivers.storage.get(deviceKeys.updatePaths)]).toEqual([
    paths,
    JSON.stringify(paths),
  ]);
  expect(restarts).toHaveBeenCalledOnce();
  engine.off('restart', restarts);
});

test('what fails is loaded three times more; what has stopped begins anew', () => {
  const view = openView(HotUpdateView);
  for (let i = 0; i < 4; i++) shell.tell('failed');
  expect(shell.asked).toEqual(['update', 'again', 'again', 'again']);
  const retry = () => tap(view.g('retryBtn'));
  retry();
  expect(shell.asked.splice(0).length).toBe(5);
  shell.tell('manifestNotLoaded');
  expect(textOf(view, 'tip')).toBe('版本信息下载失败，请检查网络后重试');
  retry();
  expect(shell.asked).toEqual(['update']);
});

test('the player reads of a failure that comes at once', () => {
  shell.updater.update = () => shell.tell('noManifest');
  expect(textOf(openView(HotUpdateView), 'tip')).toBe('本地版本信息丢失，请重新安装游戏');
});

test('when there is nothing newer after all, the login goes on', () => {
  startUI();
  const announced = vi.spyOn(HostConfig.Ins, 'announce').mockImplementation(() => {});
  openView(HotUpdateView);
  shell.tell('upToDate');
  clock.advance(1);
  expect([announced.mock.calls.length, UIMgr.Ins.isOpen(HotUpdateView), HotUpdater.Ins!.updating]).toEqual([
    1,
    false,
    false,
  ]);
});

test('a file that is not what the manifest says is refused', () => {
  HotUpdater.Ins!.tryUpdate(NEWER);
  shell.texts.set('/data/a.js', 'good');
  const digest = digestOf(encodeUtf8('good'));
  const check = (size: number, sum: string) => shell.updater.checkAsset!('/data/a.js', { size, digest: sum });
  expect([
    check(4, digest),
    check(4, digest.toUpperCase()),
    check(5, digest),
    check(4, digestOf(encodeUtf8('evil'))),
  ]).toEqual([true, true, false, false]);
});
