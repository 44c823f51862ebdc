import { build, deviceKeys, releaseAppId } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import { system } from '../../engine/system';
import { filled } from './buildText';
import { startHosts } from './startHosts';
import '../../core/globals';

/** Which build this is. */
export function setVersion(): void {
  globalThis.mkVer = globalThis._mkVer_ || build.stamp;
  globalThis._installVer_ = mkVer;
  globalThis.mkVerNum = Number(filled(mkVer) ?? 1);
  let known: string | undefined;
  globalThis.$ver = () => {
    const shown = globalThis._show_ver_;
    if (!shown) return (known ??= versionText());
    return [system.osName, ...(shown === _installVer_ ? [] : [_installVer_]), shown].join('_');
  };
  globalThis.$wxappid = () => miniProgram()?.appId ?? '';
  globalThis.$isWxTollerbyApp = () => $wxappid() !== '' && $wxappid() === releaseAppId;
}

const miniProgram = () => ($wechat && !$QQ ? startHosts.wx!.getAccountInfoSync().miniProgram : undefined);

function versionText(): string {
  const program = miniProgram();
  const parts = program ? [deviceWord(), program.envVersion, program.version || mkVer] : [system.osName, mkVer];
  if (program) globalThis.$wechatDev = program.envVersion !== 'release';
  const { testVersion, testConfig } = deviceKeys;
  const [version, config] = [testVersion, testConfig].map(key => drivers.storage.get(key));
  const isOther = (wanted: string | undefined) => wanted && wanted !== mkVer;
  return parts.join('_') + (isOther(version) ? ' [test]' : '') + (isOther(config) ? ` [test ser:${config}]` : '');
}

function deviceWord(): string {
  if (!$ios) return system.osName;
  return $iphone ? 'iphone' : 'ipad';
}
