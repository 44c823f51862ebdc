import type { UserCacheMgr } from './storage/UserCacheMgr';

// Helpers that every script finds without an import, as the host adapters do.
declare global {
  /** The player's storage. */
  var $UserCacheMgr: UserCacheMgr;

  /** What the console and host adapters reach, by class name; `forceGC` frees the assets that nobody shows. */
  var $: Record<string, unknown>;

  /** The assets are being worked on: they are always fetched anew. */
  var $preview: boolean;
  /** A build that is installed as an app. */
  var $isNative: boolean;
  /** Inside WeChat or QQ. */
  var $wechat: boolean;
  var $QQ: boolean;
  /** Windows. */
  var $win: boolean;
  /** An iPhone with a notch. */
  var $iphone: boolean;

  /** Compressed texts: from the asset server, from an app's files, and from what is packed with a mini game. */
  var $postUrlBin: (address: string, onText: (text: string) => void) => void;
  var $nativeBin: (path: string, onText: (text: string) => void) => void;
  var $wxBin: (name: string) => string;
  var $QQBin: (name: string) => string;
}

// Until the start-up scripts know better.
globalThis.$ ??= {};
globalThis.$preview ??= false;
globalThis.$isNative ??= false;
globalThis.$wechat ??= false;
globalThis.$QQ ??= false;
globalThis.$win ??= false;
globalThis.$iphone ??= false;
globalThis.$postUrlBin ??= () => {};
globalThis.$nativeBin ??= () => {};
globalThis.$wxBin ??= () => '';
globalThis.$QQBin ??= () => '';

/** An id beyond 2^53 is stored and sent as text. */
Object.defineProperty(BigInt.prototype, 'toJSON', {
  value(this: bigint) {
    return this.toString();
  },
  configurable: true,
  writable: true,
});
