import type { Socket } from 'node:net';
import { LoginMsg } from '../../src/boot/session/LoginMsg';
import { noteEntered } from '../centre/accounts';
import { roleOf } from './accounts';
import { FIRST_POWER } from './role';
import { answers } from './server/answers';
import type { Client } from './server/Client';

/** Accounts and the game are one server here. */
export const login = answers(LoginMsg, {
  login({ accountId, serverId }, { client }) {
    const { role, isNew } = roleOf(accountId);
    noteEntered(accountId, serverId, { name: role.name, head: '', power: FIRST_POWER });
    const gameUrl = addressOf(client);
    return { role: { ...role, gameUrl, gameUrlTls: gameUrl }, newRole: isNew };
  },
});

/** Where the client has found us. */
function addressOf(client: Client): string {
  const { _socket } = client['socket'] as unknown as { _socket: Socket };
  return `${_socket.localAddress}:${_socket.localPort}`;
}
