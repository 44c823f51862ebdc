import { LoginMsg } from '../../../src/boot/session/LoginMsg';
import { noteEntered } from '../../centre/accounts';
import { PlayerRole } from '../player/role';
import { answers } from '../server/answers';
import { roleOf } from './accounts';

/** Accounts and the game are one server here. */
export const login = answers(LoginMsg, {
  login({ accountId, serverId }, { client }) {
    const { role, isNew } = roleOf(accountId);
    const { roleId, name, createTime, power, avatar: head } = role.player.get(PlayerRole).info;
    noteEntered(accountId, serverId, { name, head, power });
    const gameUrl = client?.address;
    return {
      role: { roleId, name, createTime, enterKey: role.enterKey, gameUrl, gameUrlTls: gameUrl },
      newRole: isNew,
      showServerTag: true,
    };
  },
});
