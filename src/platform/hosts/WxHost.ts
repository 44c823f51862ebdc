import type { HostCall, HostError } from './HostCall';

export interface LaunchOptions {
  /** From where the player came. */
  scene?: number;
  query?: Record<string, string>;
}

/** Mini games of WeChat and QQ. Older versions lack what is optional. */
export interface WxHost {
  getSystemInfoSync(): {
    brand?: string;
    model?: string;
    version?: string;
    cpuType?: string;
    windowWidth: number;
    windowHeight: number;
  };
  getAccountInfoSync(): { miniProgram: { appId: string; envVersion?: string; version?: string } };
  getLaunchOptionsSync(): LaunchOptions;
  getEnterOptionsSync?(): LaunchOptions;
  onShow(listener: () => void): void;
  onError(listener: (error: { message?: string; stack?: string }) => void): void;
  onUnhandledRejection?(listener: (rejection: { reason: unknown; promise: unknown }) => void): void;

  login(call: HostCall<{ code: string }>): void;
  getUpdateManager?(): {
    onUpdateReady(listener: () => void): void;
    onUpdateFailed(listener: () => void): void;
    applyUpdate(): void;
  };
  showModal(options: HostCall<{ confirm: boolean }> & { title: string; content: string; showCancel?: boolean }): void;

  showShareMenu?(options: { withShareTicket: boolean; menus: string[] }): void;
  onShareAppMessage?(answer: () => ShareCard): void;
  shareAppMessage?(card: ShareCard): void;

  requestMidasPaymentGameItem?(order: HostCall & { signData: string; paySig: string; signature: string }): void;
  navigateToMiniProgram?(target: HostCall & { appId: string; path: string }): void;
  createRewardedVideoAd(unit: { adUnitId: string }): RewardedVideo;

  setClipboardData?(call: HostCall & { data: string }): void;
  openCustomerServiceConversation?(call: HostCall): void;
  vibrateShort?(options: { type: 'medium' }): void;
  restartMiniProgram?(call: HostCall): void;
  exitMiniProgram?(call: HostCall): void;
  createUserInfoButton?(look: HostButtonLook): HostButton;
}

export interface ShareCard {
  title?: string;
  imageUrl?: string;
}

/** The host may give the same object for several units, or one for each. */
export interface RewardedVideo {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  /** Old hosts don't say whether the video was watched to its end; then it was. */
  onClose(listener: (end?: { isEnded: boolean }) => void): void;
  onError(listener: (error: HostError) => void): void;
}

interface HostButtonLook {
  type: 'text';
  text: string;
  /** Pixels of the host's window. */
  style: { left: number; top: number; width: number; height: number; fontSize: number; color: string };
}

export interface HostButton {
  show(): void;
  hide(): void;
  destroy(): void;
}
