import { webcrypto } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';
import { deviceKeys, versionFiles } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { AccountInfoPopup } from '../screen/AccountInfoPopup';

const CURVE = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
const SCRIPT = 'globalThis.curVer = "202601010000"';

const base64 = (bytes: ArrayBuffer) => Buffer.from(bytes).toString('base64');

async function publish(script: string) {
  const { publicKey, privateKey } = await webcrypto.subtle.generateKey(CURVE, true, ['sign', 'verify']);
  const signature = base64(await webcrypto.subtle.sign(CURVE, privateKey, Buffer.from(script)));
  return { key: base64(await webcrypto.subtle.exportKey('spki', publicKey)), file: `//${signature}\n${script}` };
}

let files: Record<string, string>;

beforeEach(() => {
  enterGame();
  globalThis.mkVer = '202602020000';
  globalThis._installVer_ = '202601010000';
  files = { '/version.js': '', '/versions.json': '[202512120000,202603030000,202602020000]' };
  vi.stubGlobal('fetch', async (address: string) => {
    const text = files[address.split('?')[0]!];
    return { ok: text !== undefined, text: async () => text };
  });
});

/** With the list of versions as the tester sees it. */
async function openPanel() {
  const panel = openView(AccountInfoPopup);
  await vi.waitFor(() => expect(panel['versions'].all.length).toBeGreaterThan(0));
  tap(panel.g('listBtn'));
  clock.advance(0.2);
  const { items } = panel['versionList'] as unknown as { items: { account: string; isCurrent: boolean }[] };
  return { panel, versions: items.map(({ account, isCurrent }) => (isCurrent ? `${account}!` : account)) };
}

test.each<[what: string, isNative: boolean, expected: string[]]>([
  ['the newest first', false, ['202603030000', '202602020000!', '202512120000']],
  ['an app none from before it was installed', true, ['202603030000', '202602020000!']],
])('a tester can choose among the versions: %s', async (_, isNative, expected) => {
  globalThis.$isNative = isNative;
  expect((await openPanel()).versions).toEqual(expected);
});

test.each<[what: string, change: (published: { key: string; file: string }) => void, runs: boolean]>([
  ['signed by the publisher', () => {}, true],
  ['changed on its way', published => (published.file += ';'), false],
  ['when no key is known', published => (published.key = ''), false],
  ['without a signature', published => (published.file = SCRIPT), false],
])('the versions’ script, %s', async (_, change, runs) => {
  const published = await publish(SCRIPT);
  change(published);
  versionFiles.scriptKey = published.key;
  files['/version.js'] = published.file;
  await openPanel();
  expect(globalThis.curVer).toBe(runs ? '202601010000' : undefined);
});

test('the chosen version runs from the next start on, with the servers that the tester wants', async () => {
  const { panel } = await openPanel();
  const kept = () => [deviceKeys.testVersion, deviceKeys.testConfig].map(key => drivers.storage.get(key));
  const choose = (version: string, ...boxes: string[]) => {
    panel['onAccountSelected'](version);
    for (const box of boxes) tap(panel.g(box));
    tap(panel.g('applyVersion'));
    return kept();
  };
  expect([
    choose('202603030000'),
    choose('202603030000', 'sharedConfig'),
    choose('202603030000', 'onlineConfig'),
    choose('202602020000'),
  ]).toEqual([
    ['202603030000', undefined],
    ['202603030000', '1'],
    ['202603030000', '202602020000'],
    [undefined, undefined],
  ]);
});

test('an installed app starts anew by itself, also when nothing was chosen', async () => {
  globalThis.$isNative = true;
  const restart = vi.spyOn(SDKMgr.Ins.sdk, 'restart').mockReturnValue();
  const { panel } = await openPanel();
  tap(panel.g('listBtn'));
  tap(panel.g('applyVersion'));
  clock.advance(1.2);
  expect(restart).not.toHaveBeenCalled();
  clock.advance(0.1);
  expect([restart.mock.calls.length, drivers.storage.get(deviceKeys.testVersion)]).toEqual([1, undefined]);
});
