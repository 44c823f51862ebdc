import type { LoginStateType } from '../data/LoginStateType';
import { port } from '../engine/port';
import type { RoleInfo } from '../player/RoleMsg';

interface HostSettings {
  /** A `PlatformType`, or the number of a channel. */
  readonly platformId: number;
  readonly channel: string;
  /** By name; not there before the configuration has arrived. */
  readonly switches?: Readonly<Record<string, unknown>>;
}

interface Account {
  account: string;
  /** Given by the login server. Orders and payments need it. */
  readonly payAccount: string;
  /** What the server said when the player logged in. */
  readonly loginR?: { readonly role?: { readonly roleId: number | bigint } };
  readonly currentServer?: { readonly s_id: string | number; readonly s_name: string; readonly area: string | number };
}

const settings: HostSettings = { platformId: 0, channel: '' };
const nobody: Account = { account: '', payAccount: '' };

/** What hosts are told and asked by the rest of the game. Each feature fills its share. */
export const platformPort = port({
  config: (): HostSettings => settings,
  agent: (): Account => nobody,
  /** The host has let the player in. */
  onLoggedIn: (): void => {},
  setLoginState: (_state: LoginStateType): void => {},

  role: (): RoleInfo | undefined => undefined,
  summonerLevel: (): number | undefined => undefined,
  vipLevel: (): number => 0,
  /** Where the player is in the adventure. */
  stage: (): number | undefined => undefined,

  /** The player wants the game's messages at the host. */
  subscribe: (_ids: { appId: string; cchId: string; openId: string; templateId: string }): void => {},
  /** What the player did around the game, by condition of the tasks that reward it. */
  reportTaskProgress: (_progress: [condition: number, value: number][]): void => {},

  /** Calls back when others may read the text, else tells the player. */
  checkText: (_text: string, onOk: () => void): void => onOk(),
});
