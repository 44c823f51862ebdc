import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { gzipSync } from 'node:zlib';

const types = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.woff2': 'font/woff2' };

/** By name, compressed. Fonts are so by themselves. */
const files = new Map();

/** Gives out the release build, as a plain file server would. */
export async function releasePage(request, response) {
  const address = join('/', request.url.split('?')[0]); // so that no ".." leads out of the folder
  const file = address === '/' ? '/index.html' : address;
  const type = types[extname(file)] ?? 'application/octet-stream';
  const isText = type.startsWith('text/');
  try {
    if (!files.has(file)) {
      const body = await readFile(join('dist', file));
      files.set(file, isText ? gzipSync(body) : body);
    }
    response.writeHead(200, { 'content-type': type, ...(isText && { 'content-encoding': 'gzip' }) });
    response.end(files.get(file));
  } catch {
    response.writeHead(404).end();
  }
}
