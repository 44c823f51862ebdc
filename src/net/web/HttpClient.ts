import { single } from '../../core/base/single';
import { Dictionary } from '../../core/collections/Dictionary';
import { packedRequests } from '../../core/settings';
import { drivers } from '../../engine/drivers';
import { reportError } from '../../engine/report';
import type { WebCallback, WebParams } from './webPort';
import '../../core/globals';

/** Milliseconds. */
const TIMEOUT = 30_000;

interface HttpRequestRecord {
  callback?: WebCallback;
  args?: unknown;
}

/** Sends requests to the web services. Each one ends in one callback. */
export class HttpClient {
  static get Ins() {
    return single(HttpClient);
  }

  /** The services are reached by "https", and so the game servers by "wss". */
  isHttps = false;
  /** By full address: who asks for the same thing again takes the place of the first one. */
  private readonly _store = new Dictionary<string, HttpRequestRecord>();

  /** `args` come back with the answer. `pack` scrambles the query into a single parameter. */
  get(address: string, callback?: WebCallback, params?: WebParams, args?: unknown[], pack = false): void {
    const url = address + (params?.length ? queryOf(params, pack) : '');
    const asked = { callback, args: args?.length ? args : undefined };
    this._store.put(url, asked);
    send(url, {}, text => {
      if (text === undefined && this._store.getByKey(url) !== asked) return; // the later request may still be answered
      const record = this._store.remove(url);
      if (record) finish(record, text);
    });
  }

  /** The body that was sent comes back with the answer. */
  post(address: string, body?: string, callback?: WebCallback, pack = false): void {
    const isPacked = pack && !!body;
    const sent = isPacked ? $$eu(body) : body;
    const marked = isPacked ? `${address}${address.includes('?') ? '&' : '?'}${packedRequests.body}` : address;
    send(encodeURI(spellSurrogates(marked)), { method: 'POST', body: sent }, text =>
      finish({ callback, args: sent }, text),
    );
  }

  /** Only a strict check minds emoji. */
  hasNoEmoji(text: string, strict: boolean): boolean {
    return !strict || !/[\ud800-\udfff]/.test(text);
  }
}

/** The services store no emoji: they get its two halves as numbers. */
export const spellSurrogates = (text: string) =>
  text.replace(/[\ud800-\udfff]/g, half => half.charCodeAt(0).toString(16));

function queryOf(params: WebParams, pack: boolean): string {
  const pairs: string[] = [];
  params.foreach((key, value) => {
    const [name, text] = [spellSurrogates(key), spellSurrogates(String(value))];
    pairs.push(pack ? `${name}=${text}` : `${encode(name)}=${encode(text)}`);
  });
  const query = pairs.join('&');
  return pack ? `?${packedRequests.query}=${$$eu(query)}` : `?${query}`;
}

/** What separates the parts of an address is sent as part of the value. */
const encode = (text: string) => encodeURI(text).replace(/[+&#]/g, encodeURIComponent);

function send(url: string, request: RequestInit, done: (text?: string) => void): void {
  const abort = new AbortController();
  const timer = drivers.clock.setTimeout(() => abort.abort(), TIMEOUT);
  const load = async () => {
    const response = await fetch(url, { ...request, signal: abort.signal });
    return response.ok ? response.text() : undefined;
  };
  load()
    .catch(() => undefined)
    .then(text => {
      drivers.clock.clear(timer);
      done(text);
    })
    .catch(error => reportError(error, 'HttpClient'));
}

function finish({ callback, args }: HttpRequestRecord, text?: string): void {
  callback?.(text === undefined ? new Error('请求失败') : undefined, text, args);
}

Object.defineProperty(globalThis, '$HttpMgr', { configurable: true, get: () => HttpClient.Ins });
