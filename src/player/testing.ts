import { onTestFinished, vi } from 'vitest';
import type { DataTable } from '../core/tables/defineTable';
import type { MessageClass } from '../net/message/MessageClass';
import { ProtoCodec } from '../net/message/ProtoCodec';
import type { ServerModule } from '../net/message/serverModule';
import { NetSession } from '../net/session/NetSession';
import { RoleInfo, RoleMsg } from './RoleMsg';

/** For this test the table has these rows only, each given by its cells. */
export function fill(table: DataTable, ...rows: (string | number)[][]): void {
  table.parse(['', '', '', '', ...rows.map(row => row.join('\t'))].join('\r\n'));
  onTestFinished(() => table.parse(''));
}

export const roleInfo = (fields: Parameters<typeof ProtoCodec.create<typeof RoleInfo>>[1] = {}): RoleInfo =>
  ProtoCodec.create(RoleInfo, { roleId: 100001, name: '云中客', level: 1, ...fields });

/** What the server says: a push, or the answer to a request that was sent with `args`. */
export function receive(command: keyof typeof RoleMsg.commands, fields: object, args: unknown[] = []): void {
  const { cmd, message } = (RoleMsg.commands[command] as { in: { cmd: number; message: MessageClass } }).in;
  NetSession.Ins.getHandler(RoleMsg.id, cmd)!.callback?.(ProtoCodec.create(message, fields), args);
}

/** Notes what goes out: the command's name, the message, and what is to come back with the answer. */
export function noteRequests(server: ServerModule = RoleMsg): unknown[][] {
  const notes: unknown[][] = [];
  vi.spyOn(NetSession.Ins, 'send').mockImplementation((module, cmd, message, args) => {
    const [name] = Object.entries(server.commands).find(([, { out }]) => out?.cmd === cmd) ?? [];
    if (module === server.id) notes.push(args ? [name, message, args] : [name, message]);
  });
  return notes;
}
