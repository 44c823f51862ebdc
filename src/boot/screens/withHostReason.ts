import { LoginStateType } from '../../data/LoginStateType';

export const UNKNOWN_REASON = '平台登录失败';

/** What the player reads in that state. When the host has refused them, its reason stands below. */
export const withHostReason = (state: LoginStateType, text: string, reason: string): string =>
  state === LoginStateType.SdkLoginFailed && reason ? `${text}\n${reason}` : text;
