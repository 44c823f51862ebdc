import type { LaunchOptions } from './WxHost';

/** Mini games of Douyin, as far as the client log looks at them. */
export interface TtHost {
  getEnvInfoSync?(): { microapp: { appId: string; envType: string; mpVersion: string } };
  getSystemInfoSync(): {
    appName: string;
    version: string;
    SDKVersion: string;
    brand: string;
    model: string;
    deviceScore?: object;
  };
  getLaunchOptionsSync?(): LaunchOptions;
  getEnterOptionsSync?(): LaunchOptions;
  onShow(listener: () => void): void;
  onError(listener: (error: unknown) => void): void;
  onUnhandledRejection?(listener: (rejection: { reason: unknown; promise: unknown }) => void): void;
}
