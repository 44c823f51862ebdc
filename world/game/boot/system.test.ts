import { EventEmitter } from 'node:events';
import { expect, test } from 'vitest';
import type { WebSocket } from 'ws';
import { SystemMsg } from '../../../src/boot/session/SystemMsg';
import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import { readAnswer, writeRequest } from '../../../src/net/session/frames';
import { Client, line } from '../server/Client';
import { roleOf } from './accounts';
import './system';

test('a role is played by one connection at a time, and is left when another one is entered', () => {
  line.delay = 0; // whatever other files have left
  const heard: string[] = [];
  /** Gives what enters the game for an account. */
  function connect(name: string): (account: string) => void {
    const socket = Object.assign(new EventEmitter(), {
      send(frame: Buffer) {
        const { module, cmd } = readAnswer(frame)!;
        heard.push(`${name} ${module}/${cmd}`);
      },
      close: () => heard.push(`${name} closed`),
    });
    new Client(socket as unknown as WebSocket);
    return account => {
      const { player, enterKey } = roleOf(account).role;
      const { cmd, message } = SystemMsg.commands.enterGame.out;
      const body = ProtoCodec.encode({ roleId: player.roleId, enterKey }, message).finish();
      socket.emit('message', Buffer.from(writeRequest({ module: SystemMsg.id, cmd, sid: 1, body })));
    };
  }
  const [first, second] = [connect('first'), connect('second')];
  first('阿朱');
  first('阿朱');
  second('阿朱');
  expect(heard).toEqual(['first 2/2', 'first 2/2', 'first 5/19', 'first closed', 'second 2/2']);
  second('阿碧');
  expect(['阿朱', '阿碧'].map(account => roleOf(account).role.player.offlineDt > 0)).toEqual([true, false]);
});
