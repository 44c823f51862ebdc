import { platformPort } from '../platformPort';

/** What QuickSDK and vivo want to know of a player who enters the game. */
export function roleRecord(isCreateRole: boolean, uid: string, username: string): object {
  const { currentServer } = platformPort.agent();
  const role = platformPort.role();
  return {
    isCreateRole,
    roleCreateTime: role?.createTime ?? 0,
    uid,
    username,
    serverId: currentServer?.s_id ?? '',
    serverName: currentServer?.s_name ?? '',
    userRoleName: role?.name ?? '',
    userRoleId: String(role?.roleId ?? ''),
    userRoleBalance: 0,
    vipLevel: platformPort.vipLevel(),
    userRoleLevel: role?.level ?? 0,
    partyId: 0,
    partyName: '',
    gameRolePower: role?.power ?? 0,
  };
}
