import { unpack } from '../../../core/codec/QuickLz';
import { decodeUtf8, encodeUtf8 } from '../../../core/codec/utf8';
import { build, deviceKeys, startScript } from '../../../core/settings';
import { drivers } from '../../../engine/drivers';
import { keepResTable } from '../resTable';
import { digestOf } from './digest';
import type { NativeShell } from './NativeShell';

/** What comes first in an installed app: which build it is, where newer files are found, what the app wants of it. */
export function runNativeScripts(shell: NativeShell): void {
  nameBuild(shell);
  describeApp();
  keepResTable(() => decodeUtf8(unpack(shell.files.readBytes('assets/tab_res.bin'))));
  drivers.clock.setTimeout(() => runStartScript(shell), 1);
}

/** The update later fills the folder. */
function nameBuild({ files }: NativeShell): void {
  globalThis._mkVer_ = build.stamp;
  const folder = `${files.writablePath}v${build.stamp}/`;
  files.searchPaths = [...files.searchPaths, folder];
  files.writeText(`${folder}flg.txt`, 'hello');
  console.log('_mkVer_', build.stamp);
}

function describeApp(): void {
  const nothing = () => {};
  Object.assign(globalThis, {
    $isForeign: !drivers.storage.get(deviceKeys.homeBuild),
    $clientType: 1001,
    $h5Channel: 'tollerby',
    // The app tells of these moments.
    $cmd_login_suc: nothing,
    $cmd_entry_town: nothing,
    sdk_key_back: nothing,
  });
}

/** Corrections that can't wait for the next release. Only what we know is run. */
function runStartScript({ getText }: NativeShell): void {
  if (!startScript.url) return;
  const address = `${startScript.url}?timer=${drivers.clock.now()}`;
  console.log('bhUrl', address);
  try {
    getText(address, script => {
      try {
        if (digestOf(encodeUtf8(script)) !== startScript.digest) throw new Error('its digest is another one');
        // biome-ignore lint/security/noGlobalEval: the digest is that of a script of ours
        globalThis.eval(script);
      } catch (error) {
        console.error('The start script does not run:', error);
      }
    });
  } catch (error) {
    console.error('The start script can’t be had:', error);
  }
}
