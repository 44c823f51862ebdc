/*
 * Loads the same two tables through each platform's branch of loadTables, with stubbed globals and
 * headless files in place of the real sources. Each case prepares its source, lets game time run
 * and looks at what the callback heard. The cases cover success, damaged or missing files, and a
 * callback that itself throws.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { packTables, tableText } from '../../../../world/tables/packTables';
import { ConfigTable } from '../../../core/tables/ConfigTable';
import { loadBundle } from '../../../engine/assets/Bundle';
import { clock, files } from '../../../engine/headless/drivers';
import { RoleNameTable } from '../../../player/roleTables';
import { setSideFileLoaders } from '../../start/sideFiles';
import { loadTables } from './loadTables';
import { TablePart } from './TablePart';

const names = ['ConfigTable', 'RoleNameTable'];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  setSideFileLoaders();
  // The branch for single tables takes the bundle as already loaded, so it is requested before
  // every case and the clock moved on.
  loadBundle('btab', () => {});
  clock.advance(0.1);
  // Tables are shared between cases. Emptied here, they can't pass a later case with rows from an
  // earlier one.
  for (const table of [ConfigTable, RoleNameTable]) table.parse('');
});

/** Several globals at once. */
const stub = (globals: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
};

/** What whoever waits for them hears. */
function load(hear = (_error: unknown): void => {}): unknown[] {
  const heard: unknown[] = [];
  loadTables(TablePart.Config, error => {
    // Noted before hear runs, so a call counts even when hear throws.
    heard.push(error);
    hear(error);
  });
  // Long enough for the three 125 ms steps of an app and for a download that is repeated after the
  // file changes at 500 ms.
  clock.advance(3);
  return heard;
}

test.each<[name: string, prepare: () => void]>([
  ['a page', () => files.add({ 'assets/btab/config.bin': packTables(names) })],
  [
    'a page whose first download is damaged',
    () => {
      const whole = packTables(names);
      files.add({ 'assets/btab/config.bin': whole.subarray(0, whole.length - 100) });
      clock.setTimeout(() => files.add({ 'assets/btab/config.bin': whole }), 500);
    },
  ],
  [
    'an app',
    () =>
      stub({
        $isNative: true,
        $nativeBinBase: (_: string, read: (file: Uint8Array) => void) => read(packTables(names)),
      }),
  ],
  ['QQ', () => stub({ $wechat: true, $QQ: true, $QQBinBase: () => packTables(names) })],
  [
    'WeChat',
    () =>
      stub({
        $wechat: true,
        $resTab: { btab: Object.fromEntries(names.map(name => [`config/${name}`, { uuid: name, ver: 'v1' }])) },
        // The table's name serves as uuid here, so ConfigTable is asked for as
        // btab/Co/ConfigTable.v1.svg and the pattern takes the name back out.
        $wxBin: (path: string) => tableText(/^btab\/\w\w\/(\w+)\.v1\.svg$/.exec(path)![1]!),
      }),
  ],
  [
    'those who work on them',
    () => {
      stub({ $preview: true });
      files.add({ 'btab/config.json': names });
      for (const name of names) files.add({ [`btab/config/${name}.txt`]: tableText(name) });
    },
  ],
])('the tables reach %s', (_, prepare) => {
  prepare();
  // Exactly one call, without an error.
  expect(load()).toEqual([undefined]);
  expect([ConfigTable.get('baseMaxLevel')?.param, RoleNameTable.store.length]).toEqual(['100', 20]);
});

const noFile = () => {
  throw new Error('no such file');
};

test.each<[name: string, globals: object]>([
  ['QQ', { $wechat: true, $QQ: true, $QQBinBase: () => packTables(names).subarray(0, 400) }],
  ['QQ', { $wechat: true, $QQ: true, $QQBinBase: noFile }],
  ['an app', { $isNative: true, $nativeBinBase: noFile }],
  ['WeChat', { $wechat: true, $resTab: { btab: { 'config/ConfigTable': { uuid: 'x', ver: '1' } } }, $wxBin: noFile }],
  ['those who work on them', { $preview: true }],
])('%s hears that they are damaged or missing', (_, globals) => {
  stub(globals as Record<string, unknown>);
  expect(load()).toEqual([expect.any(Error)]);
});

// The callback's own error must not pass for a damaged file, or it would be called a second time
// or the page would load the file again. loadTables catches and reports it instead.
test.each<[name: string, globals: object]>([
  ['a page', {}],
  ['QQ', { $wechat: true, $QQ: true, $QQBinBase: () => packTables(names) }],
])('on %s, what fails once the tables are there does not bring them again', (_, globals) => {
  stub(globals as Record<string, unknown>);
  files.add({ 'assets/btab/config.bin': packTables(names) });
  const heard = load(() => {
    throw new Error('a fault of the screen');
  });
  expect(heard).toEqual([undefined]);
});
