import type { HostCall } from './HostCall';
import type { RewardedVideo } from './WxHost';

/** Quick games: OPPO and vivo have one interface under one name, and each of them leaves some of it out. */
export interface QgHost {
  getSystemInfoSync(): {
    brand?: string;
    model?: string;
    product?: string;
    platformVersionName?: string;
    platformVersionCode?: number;
    screenWidth?: number;
    miniGame?: { package?: string };
  };
  getSystemInfo?(call: HostCall<{ brand: string; model: string }>): void;
  getProvider?(): string;
  /** The manifest is JSON. */
  getManifestInfo?(call: HostCall<{ manifest: string }>): void;
  getDeviceId?(call: HostCall<{ deviceId: string }>): void;
  getOAID?(call: HostCall<{ oaid: string }>): void;
  getNavigateOptions?(): unknown;
  getLaunchOptionsSync?(): QgLaunchOptions;
  onError(listener: (error: { location?: string; message?: string; stack?: string }) => void): void;

  login?(call: HostCall<QgLogin>): void;
  pay(order: HostCall & Record<string, unknown>): void;
  share?(call: HostCall): void;
  createRewardedVideoAd(unit: { adUnitId: string }): RewardedVideo;

  getUpdateManager?(): { onUpdateReady(listener: () => void): void; applyUpdate(): void };
  /** 1: a new version is there. */
  onUpdateReady?(listener: (state: number) => void): void;
  applyUpdate?(): void;
  showModal(options: HostCall<{ confirm: boolean }> & { title: string; content: string }): void;
  hasShortcutInstalled?(call: HostCall<boolean | number>): void;
  installShortcut?(call: HostCall): void;
  setKeepScreenOn?(call: HostCall & { keepScreenOn: boolean }): void;
  getMenuButtonBoundingClientRect?(): { height: number; bottom: number };
  /** What the host wants to hear of: a start, a login, a new role. */
  reportMonitor?(name: string, data?: object): void;
}

/** OPPO answers flat, vivo under `data`. */
export interface QgLogin {
  uid?: string | number;
  token?: string;
  data?: { token?: string };
}

interface QgLaunchOptions {
  query?: { internal_channel?: string; custom_params?: string };
  referrerInfo?: { extraData?: object };
}
