/** QuickSDK, which stands for many web channels at once. Orders and role reports are JSON. */
export interface QuickSdk {
  channelCode?: string | number;
  productCode?: string;

  init(productCode: string, productKey: string, isDebug: boolean, done: () => void): void;
  login(done: (answer: QuickLogin) => void): void;
  logout(done?: () => void): void;
  setLogoutNotification(listener: () => void): void;
  pay(order: string, done: (answer: unknown) => void): void;
  uploadGameRoleInfo(role: string, done?: (answer: unknown) => void): void;
  matchMedia?(query: string): { matches: boolean };
}

export interface QuickLogin {
  status: boolean;
  message?: string;
  data?: { uid: string | number; username?: string; token: string };
}
