import { engine } from '../../engine/Engine';
import { system } from '../../engine/system';
import '../../core/globals';

/** Screens with a notch are this much higher than wide. */
const NOTCHED_SHAPE = 0.6;

/** What everything after it goes by. */
export function setPlatformFlags(): void {
  const { platform, isNative, osName } = system;
  globalThis.$isNative = isNative;
  globalThis.$wechat = platform === 104;
  globalThis.$QQ = $wechat && 'qq' in globalThis;
  globalThis.$wechatDev = false;
  globalThis.$vivo = platform === 108;
  globalThis.$oppo = platform === 109;
  globalThis.$alipay = platform === 113;
  globalThis.$ios = osName === 'iOS';
  globalThis.$android = osName === 'Android';
  globalThis.$win = osName === 'Windows';
  const { width, height } = engine.screen.safeArea;
  globalThis.$iphone = $ios && width / height < NOTCHED_SHAPE;
}
