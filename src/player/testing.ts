import type { MessageClass } from '../net/message/MessageClass';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { NetSession } from '../net/session/NetSession';
import { RoleInfo, RoleMsg } from './RoleMsg';

export const roleInfo = (fields: Parameters<typeof ProtoCodec.create<typeof RoleInfo>>[1] = {}): RoleInfo =>
  ProtoCodec.create(RoleInfo, { roleId: 100001, name: '云中客', level: 1, ...fields });

/** What the server says: a push, or the answer to a request that was sent with `args`. */
export function receive(command: keyof typeof RoleMsg.commands, fields: object, args: unknown[] = []): void {
  const { cmd, message } = (RoleMsg.commands[command] as { in: { cmd: number; message: MessageClass } }).in;
  NetSession.Ins.getHandler(RoleMsg.id, cmd)!.callback?.(ProtoCodec.create(message, fields), args);
}
