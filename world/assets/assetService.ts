import type { IncomingMessage, ServerResponse } from 'node:http';
import { pack } from '../../src/core/codec/QuickLz';
import { answerAsset } from './answerAsset';
import { contactSheet } from './contactSheet';

/** Lists of files that have other names here: all keep theirs. The client expects them packed. */
const indexes = ['/ext-res.json', '/res.json'];
const emptyIndex = pack(new TextEncoder().encode('{}'));

/**
 * Serves `/assets/<bundle>/<path>`, `/ext-res/<path>` and their indexes; `/sheet` shows the kit. Files directly
 * in `/assets/` belong to the client's own page.
 */
export function assetService(request: IncomingMessage, response: ServerResponse): boolean {
  const address = request.url!.split('?')[0]!;
  if (address === '/sheet') {
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(contactSheet());
    return true;
  }
  if (indexes.includes(address)) {
    response.writeHead(200, { 'content-type': 'application/octet-stream' }).end(emptyIndex);
    return true;
  }
  const [, path] = /^\/(?:assets\/(?=[^/]+\/)|ext-res\/)(.+)$/.exec(address) ?? [];
  if (!path) return false;
  const answer = answerAsset(decode(path));
  if (!answer) {
    response.writeHead(404, { 'content-type': 'text/plain; charset=utf-8' }).end(`no asset at ${address}`);
    return true;
  }
  response.writeHead(200, {
    'content-type': answer.type,
    'content-length': answer.body.length,
    'cache-control': 'no-cache', // a file dropped in later shows at the next load
    'access-control-expose-headers': 'x-borders',
    ...(answer.borders && { 'x-borders': answer.borders.join(',') }),
  });
  response.end(request.method === 'HEAD' ? undefined : answer.body);
  return true;
}

/** An address that is not valid text names no asset. */
function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return '';
  }
}
