import { build } from '../../core/settings';
import { assetSettings } from '../../engine/assets/Bundle';
import { startClientLog } from '../../platform/log/clilog';
import { filled } from './buildText';
import { hookHost } from './hostHooks';
import { native } from './native/NativeShell';
import { setPlatformFlags } from './platformFlags';
import { loadResTable } from './resTable';
import { setSideFileLoaders } from './sideFiles';
import { briefTime } from './timeOfDay';
import { setVersion } from './version';
import '../../core/globals';

/** Everything that the game finds when its own code is loaded. Each step may use what the ones before it have set. */
export async function runStartScripts(): Promise<void> {
  if (native.nativeShell) (await import('./native/nativeScripts')).runNativeScripts(native.nativeShell);
  startClientLog();
  setPlatformFlags();
  globalThis.$clog = (...values) => console.log(briefTime(), ...values);
  globalThis.$cloge = (...values) => console.error(briefTime(), ...values);
  setSideFileLoaders();
  setVersion();
  assetSettings.remoteServer = filled(build.remoteServer) ?? assetSettings.remoteServer;
  hookHost();
  loadResTable();
  console.log('ver', $ver(), mkVer, mkVerNum);
}
