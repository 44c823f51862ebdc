import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import type { Answers, Exact, ServerModule } from '../../../src/net/message/serverModule';
import type { Message } from './frames';
import type { Player } from './Player';

interface Service {
  server: ServerModule;
  handlers: Record<string, ((request: object, player: Player) => object) | undefined>;
}

const services = new Map<number, Service>();
/** Commands that nobody answers, by module and number: each is named once. */
const missed = new Set<string>();

/** For what the world doesn't know. The client's table of errors says that the player need not be told. */
export const UNKNOWN = { err: 2 };
/** For who wants to claim what isn't there yet. */
export const NOTHING_DUE = { err: 11701 };
const refusal = Uint8Array.of(1 << 3, UNKNOWN.err);
/** For refusals that don't say why, when a price could not be paid. */
const TOO_FEW_ITEMS = { err: 10006 };

/**
 * What the world does when the client asks. What is left out is refused, and the player
 * sees nothing of that.
 *
 *     export const mail = answers(MailMsg, {
 *       delMail: ({ uuid }, player) => ({ delList: player.get(MailBox).drop(uuid) }),
 *     });
 */
export function answers<M extends ServerModule, A extends Partial<Answers<M, Player>>>(
  server: M,
  handlers: A & Exact<A, M>,
): Service {
  const service = { server, handlers: handlers as Service['handlers'] };
  services.set(server.id, service);
  return service;
}

/** Undefined when the client doesn't wait for anything. */
export function answerTo(
  { module, cmd, body }: Message,
  player: Player,
): { cmd: number; body: Uint8Array } | undefined {
  const service = services.get(module);
  const commands = Object.entries(service?.server.commands ?? {});
  const [name = '', command] = commands.find(([, { out }]) => out?.cmd === cmd) ?? [];
  const handler = service?.handlers[name];
  const answer = command?.in;
  try {
    player.isShort = false;
    const told = handler?.(ProtoCodec.decode(command!.out!.message, body), player);
    const isUnexplained = told && 'err' in told && told.err === 1;
    const content = isUnexplained && player.isShort ? TOO_FEW_ITEMS : told;
    if (content && answer) return { cmd: answer.cmd, body: ProtoCodec.encode(content, answer.message).finish() };
  } catch (error) {
    console.error(`world: request ${module}/${cmd}`, error);
  }
  if (command && !answer) return undefined;
  if (!handler) noteMissed(`${module}/${cmd}`);
  return { cmd: answer?.cmd ?? cmd + 1, body: refusal };
}

function noteMissed(request: string): void {
  if (!missed.has(request)) console.warn(`world: nobody answers request ${request}`);
  missed.add(request);
}
