import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';

const types = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.woff2': 'font/woff2' };

/** Gives out the release build, as a plain file server would. */
export async function releasePage(request, response) {
  const address = join('/', request.url.split('?')[0]); // so that no ".." leads out of the folder
  const file = address === '/' ? '/index.html' : address;
  try {
    const body = await readFile(join('dist', file));
    response.writeHead(200, { 'content-type': types[extname(file)] ?? 'application/octet-stream' }).end(body);
  } catch {
    response.writeHead(404).end();
  }
}
