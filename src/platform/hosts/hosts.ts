import type { MyHost } from './MyHost';
import type { AppEntries, NativeRuntime } from './NativeRuntime';
import type { QgHost } from './QgHost';
import type { QuickSdk } from './QuickSdk';
import type { TbSdk } from './TbSdk';
import type { TtHost } from './TtHost';
import type { WebBridge } from './WebBridge';
import type { WxHost } from './WxHost';

interface Hosts extends AppEntries {
  wx?: WxHost;
  /** QQ also has all of `wx`. */
  qq?: object;
  tt?: TtHost;
  qg?: QgHost;
  my?: MyHost;
  QuickSDK?: QuickSdk;
  TBSDK?: TbSdk;
  jsb?: NativeRuntime;
  /** Of the web page that shows the game. */
  webHost?: WebBridge;
  /** The processor, as an installed app names it. */
  cpuAbi?: string;
}

/** What the app around the game puts into its page. */
export const hosts = globalThis as Hosts;
