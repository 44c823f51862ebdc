import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { packedRequests, signing } from '../../src/core/settings';
import { unscrambled } from './scramble';

export type Query = Readonly<Record<string, string>>;

/** The fields of a request, however they came: in the address or the body, scrambled or plain. */
export async function readQuery(request: IncomingMessage): Promise<Query> {
  const [, search = ''] = request.url!.split(/\?(.*)/s);
  if (request.method === 'POST') {
    const body = await text(request);
    return asTexts(JSON.parse(search.includes(packedRequests.body) ? unscrambled(body) : body || '{}'));
  }
  const packed = `${packedRequests.query}=`;
  if (!search.startsWith(packed)) return Object.fromEntries(new URLSearchParams(search));
  const pairs = unscrambled(search.slice(packed.length)).split('&');
  return Object.fromEntries(pairs.map(pair => /^([^=]*)=?(.*)$/s.exec(pair)!.slice(1)));
}

const asTexts = (fields: object): Query =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)]));

/** Whoever signs knows the secret, and nobody has changed the fields since. */
export function isSigned({ sign, ...fields }: Query, project: string): boolean {
  const pairs = Object.keys(fields)
    .sort()
    .map(name => `${name}=${fields[name]}`);
  const signed = pairs.join('&') + signing.web + project;
  return createHash('md5').update(signed).digest('hex') === sign;
}
