/** Calls into the app that a build is installed as. */
export interface NativeRuntime {
  reflection: {
    /** Android wants the method's signature before the values. */
    callStaticMethod(className: string, method: string, ...values: unknown[]): unknown;
  };
}

/** What the app calls in turn. */
export interface AppEntries {
  $nativeBridge?: { onNativeMessage(text: string): void };

  /** JSON: `code` 1 and `data` with `uid` and `token`. */
  $onSdkLogin?: (answer: string) => void;
  $onSdkLoginFail?: () => void;
  $onSdkLogout?: () => void;
  $onSdkInfo?: (text: string) => void;
  /** The player has pressed the device's back button. */
  $onSdkExit?: () => void;
}
