import { LoginStateType } from '../../data/LoginStateType';

const stopStates: ReadonlySet<LoginStateType> = new Set([
  LoginStateType.ConfigFailed,
  LoginStateType.Stop2,
  LoginStateType.TablePackFailed,
  LoginStateType.SdkLoginFailed,
  LoginStateType.AccountLoginFailed,
  LoginStateType.LoginRejected,
  LoginStateType.AccountSocketError,
  LoginStateType.AccountSocketClosed,
  LoginStateType.LoginTimeout,
  LoginStateType.EnterRejected,
  LoginStateType.GameSocketError,
  LoginStateType.GameSocketClosed,
  LoginStateType.EnterTimeout,
  LoginStateType.BundleFailed,
  LoginStateType.Stop28,
  LoginStateType.InitDataOffline,
  LoginStateType.InitDataRejected,
  LoginStateType.InitDataTimeout,
]);

/** The login has failed, and the player can begin it anew. */
export const isStopState = (state: LoginStateType): boolean => stopStates.has(state);
