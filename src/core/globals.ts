import type { AgentRecord } from '../boot/config/AgentRecord';
import type { VersionAnswer } from '../boot/config/VersionConfig';
import type { AgentMgr } from '../boot/login/AgentMgr';
import type { GameMgr } from '../boot/session/GameMgr';
import type { Widget } from '../engine/components/Widget';
import type { Node } from '../engine/Node';
import type { HttpClient } from '../net/web/HttpClient';
import type { PlatformBridge } from '../platform/adapters/PlatformBridge';
import type { GameLog } from '../platform/log/ClientLog';
import type { SDKMgr } from '../platform/SDKMgr';
import type { TipsDialogArgs } from '../ui/common/dialog/CommonTipsDialog';
import type { UserCacheMgr } from './storage/UserCacheMgr';

// Helpers that every script finds without an import, as the host adapters do.
declare global {
  /** The player's storage. */
  var $UserCacheMgr: UserCacheMgr;

  /** What the client tells the log server. */
  var $log: GameLog;
  /** Where it goes, when the page wants it elsewhere than to the usual port. */
  var $logUrl: string | undefined;
  /** A build for players abroad, with log servers of its own. */
  var $isForeign: boolean | undefined;

  /** The host that the game runs in: its manager, its adapter, and a value of the server's switches by name. */
  var $SDKMgr: SDKMgr;
  var $sdk: PlatformBridge;
  var $pf: <T>(name: string, byDefault: T) => T;

  /** For host adapters: the web services, the account, the running game, and a question to the player. */
  var $HttpMgr: HttpClient;
  var $AgentMgr: AgentMgr;
  var $GameMgr: GameMgr;
  var $dialog: (question: TipsDialogArgs) => void;

  /** Short texts over the game: of any text, of a thing that was obtained, and of a text again. */
  var $t: (text: unknown) => void;
  var $ta: (item: object) => void;
  var $tb: (text: string) => void;
  /** Blocks the screen while the player has to wait. It counts: each call takes one `$hideLoading`. */
  var $showLoading: (text?: string) => void;
  var $hideLoading: () => void;

  /** What the console and host adapters reach, by class name; `forceGC` frees the assets that nobody shows. */
  var $: Record<string, unknown>;

  /** What the page, or the app around it, says of this installation. */
  var agent: AgentRecord | undefined;
  /** The configuration, when the page brings it along; and what an app wants changed in it. */
  var $verCfg: VersionAnswer | string | undefined;
  var $filterVerCfg: ((data: VersionAnswer['data']) => VersionAnswer['data']) | undefined;
  /** The game is played by those who make it. */
  var devMode: boolean | undefined;
  /** An app's own channel and its number. */
  var $h5Channel: string | undefined;
  var $clientType: number | undefined;
  /** Of a host that has something to do first: when it is ready, it calls what it was given, once. */
  var $readyGate: ((goOn: () => void) => void) | undefined;
  /** The page, or the app around it, wants to know: the login service has answered, the player is in the game. */
  var $cmd_login_suc: (() => void) | undefined;
  var $cmd_entry_town: (() => void) | undefined;
  /** Read by mini-game hosts. */
  var $enableHttp2: boolean;
  var $useHighPerformanceMode: boolean;

  /** When the build was made, year to minute; as a number it is 1 until a build fills it in. */
  var mkVer: string;
  var mkVerNum: number;
  /** The same of the installed app, of the resources that it has loaded since, and where newer ones come from. */
  var _mkVer_: string | undefined;
  var curVer: string | undefined;
  var cdnUrl: string | undefined;
  /** Where an installed app keeps newer resources. */
  var $updateFolder: string | undefined;
  /** Where the build has put the resources. */
  var $resTab: Record<string, unknown> | undefined;
  /** The build that is installed, and the version that its maker wants shown instead. */
  var _installVer_: string;
  var _show_ver_: string | undefined;
  /** What players see and logs tell of the client. */
  var $ver: () => string;
  /** Of the mini game in WeChat; elsewhere empty. */
  var $wxappid: () => string;
  /** It is the released game, and no copy for tests. */
  var $isWxTollerbyApp: () => boolean;

  /** Texts by number, in builds that keep them beside the code. */
  var $$: ((index: number) => string) | undefined;
  /** Fills in `${0}`, `${1}` …; also as the tag of a template text. */
  var i18n: (text: string | readonly string[], ...args: unknown[]) => string;
  var __i18n: (text: string, args: readonly unknown[]) => string;
  /** Reads what the web services scramble, and scrambles what they read. One does not undo the other. */
  var $$u: (text: string) => string;
  var $$eu: (text: string) => string;

  /** Console lines with the time of day. */
  var $clog: (...values: unknown[]) => void;
  var $cloge: (...values: unknown[]) => void;

  /** The start screen: its text, its node, which goes when another screen is there, and the game's root beside it. */
  var $wxTipsFunc: ((text: string) => void) | undefined;
  var $nd_wx: Node | undefined;
  /** It can be seen: the host's own one may go. */
  var $wx_ok: boolean | undefined;
  /** Its top is what the player has chosen; that of the parent is what the device needs. */
  var $rootWgt: Widget;
  var $canvasWgt: Widget;
  /** Under which all views stand. */
  var ndRoot: Node;
  /** The view that the screen layer shows, or showed last; empty before the first one. */
  var $lastFlNm: string;
  /** Space below the windows on an iPhone, for its gesture bar. */
  var $defIphoneBottom: number;
  /** The main menu's bar. */
  var $hideMian: () => void;
  var $showMian: () => void;

  /** The assets are being worked on: they are always fetched anew. */
  var $preview: boolean;
  /** A build that is installed as an app. */
  var $isNative: boolean;
  /** Inside WeChat or QQ. */
  var $wechat: boolean;
  var $QQ: boolean;
  /** Inside WeChat, and not the released version. */
  var $wechatDev: boolean;
  var $oppo: boolean;
  var $vivo: boolean;
  var $alipay: boolean;
  var $ios: boolean;
  var $android: boolean;
  /** Windows. */
  var $win: boolean;
  /** An iPhone with a notch. */
  var $iphone: boolean;

  /** Files as they are. A download goes on until it succeeds. */
  var $postUrlBinBase: (address: string, onBytes: (bytes: Uint8Array) => void) => void;
  var $nativeBinBase: (path: string, onBytes: (bytes: Uint8Array) => void) => void;
  var $QQBinBase: (name: string) => Uint8Array;
  /** Compressed texts: from the asset server, from an app's files, and from what is packed with a mini game. */
  var $postUrlBin: (address: string, onText: (text: string) => void) => void;
  var $nativeBin: (path: string, onText: (text: string) => void) => void;
  var $wxBin: (name: string) => string;
  var $QQBin: (name: string) => string;
}

// Until the start-up scripts know better.
globalThis.$ ??= {};
globalThis.$log ??= {
  fmtTime: String,
  setSdkUid() {},
  setComm() {},
  login() {},
  payCreateOrder() {},
  payCall() {},
  paySucc() {},
  firstEvent() {},
  info() {},
  trackback() {},
  trackback2() {},
};
globalThis.$pf ??= (_, byDefault) => byDefault;
globalThis.$showLoading ??= () => {};
globalThis.$hideLoading ??= () => {};
globalThis.$t ??= () => {};
globalThis.$ta ??= () => {};
globalThis.$tb ??= () => {};
globalThis.$lastFlNm ??= '';
globalThis.$defIphoneBottom ??= 40;
globalThis.$hideMian ??= () => {};
globalThis.$showMian ??= () => {};
globalThis.mkVer ??= '';
globalThis.mkVerNum ??= 1;
globalThis.$ver ??= () => '';
globalThis.i18n ??= String;
globalThis.__i18n ??= text => text;
globalThis.$$u ??= text => text;
globalThis.$$eu ??= text => text;
globalThis.$clog ??= console.log;
globalThis.$cloge ??= console.error;
globalThis.$preview ??= false;
globalThis.$isNative ??= false;
globalThis.$wechat ??= false;
globalThis.$QQ ??= false;
globalThis.$wechatDev ??= false;
globalThis.$oppo ??= false;
globalThis.$vivo ??= false;
globalThis.$alipay ??= false;
globalThis.$ios ??= false;
globalThis.$android ??= false;
globalThis.$win ??= false;
globalThis.$iphone ??= false;
globalThis.$postUrlBinBase ??= () => {};
globalThis.$nativeBinBase ??= () => {};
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
