import { vi } from 'vitest';
import type { ServerModule } from '../message/serverModule';
import { NetSession } from './NetSession';

/** Notes what goes out to a service: the command's name, the message, and what is to come back with the answer. */
export function noteRequests(server: ServerModule): unknown[][] {
  const notes: unknown[][] = [];
  vi.spyOn(NetSession.Ins, 'send').mockImplementation((module, cmd, message, args) => {
    const [name] = Object.entries(server.commands).find(([, { out }]) => out?.cmd === cmd) ?? [];
    if (module === server.id) notes.push(args ? [name, message, args] : [name, message]);
  });
  return notes;
}
