/*
 * Types only: the calls that a `my` global offers, where optional members must be tested before
 * use and the login code and payment results come back through `HostCall` callbacks.
 */
import type { HostCall } from './HostCall';
import type { LaunchOptions } from './WxHost';

/** Mini games of Alipay. */
export interface MyHost {
  getSystemInfoSync(): { brand: string; model: string; version: string; app: string };
  getLaunchOptionsSync(): LaunchOptions;
  onShow(listener: () => void): void;
  onError(listener: (error: unknown, detail?: unknown) => void): void;

  getAuthCode(call: HostCall<{ authCode: string }> & { scopes: string }): void;
  requestGamePayment(order: HostCall & { customId: string; buyQuantity: number }): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  onMemoryWarning?(listener: () => void): void;
  triggerGC?(): void;
}
