import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';

type LogRecord = Record<string, unknown>;

const paths = ['/pkp/all', '/pkp/all/pay', '/pkp/all/first'];
const LONGEST_MEMORY = 1000;

/** The latest, by `only`. */
const records = new Map<string, LogRecord>();

/** Takes what clients log, one record a POST. What they told lately can be read at `/pkp/all`. */
export async function clientLog(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  if (!paths.includes(request.url!.split('?')[0]!)) return false;
  if (request.method === 'POST') {
    const isKept = keep(await text(request));
    response.writeHead(isKept ? 200 : 400).end(isKept ? 'ok' : 'no record');
  } else {
    response
      .writeHead(200, { 'content-type': 'application/json; charset=utf-8' })
      .end(JSON.stringify([...records.values()]));
  }
  return true;
}

/** Records with the same `only`, as of a payment's steps, become one. */
function keep(body: string): boolean {
  const record = read(body);
  const only = record?.['only'];
  if (typeof only !== 'string') return false;
  const known = records.get(only);
  records.delete(only);
  records.set(only, { ...known, ...record });
  for (const oldest of records.keys()) {
    if (records.size <= LONGEST_MEMORY) break;
    records.delete(oldest);
  }
  return true;
}

function read(body: string): LogRecord | undefined {
  try {
    return JSON.parse(body) ?? undefined;
  } catch {
    return undefined;
  }
}
