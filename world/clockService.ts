import type { IncomingMessage, ServerResponse } from 'node:http';
import { clock, setClock } from './clock';

const PATH = '/world/clock';

const time = new Intl.DateTimeFormat('sv', { timeZone: 'Asia/Shanghai', dateStyle: 'short', timeStyle: 'medium' });
const weekday = new Intl.DateTimeFormat('en', { timeZone: 'Asia/Shanghai', weekday: 'long' });

const help = `
${PATH}?1d                  a day later; 3h, 30m, -1d
${PATH}?2027-01-07 20:00    at that time
${PATH}?now                 the real time again
`;

/** For testers: tells what time it is in the world, and sets it. Games that are open follow within 15 seconds. */
export function clockService({ url = '' }: IncomingMessage, response: ServerResponse): boolean {
  const [path, text] = url.split('?');
  if (path !== PATH) return false;
  const isClear = !text || setClock(decodeURIComponent(text));
  response.writeHead(isClear ? 200 : 400, {
    'content-type': 'text/plain; charset=utf-8',
    'cache-control': 'no-store',
  });
  response.end(`${time.format(clock.now())}, ${weekday.format(clock.now())}\n${help}`);
  return true;
}
