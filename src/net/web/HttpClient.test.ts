import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { clock } from '../../engine/headless/drivers';
import { HttpClient } from './HttpClient';

interface Call {
  url: string;
  body?: string;
  answer(text: string | null, status?: number): void;
}

let calls: Call[];
let heard: unknown[];
const hear = (error: Error | undefined, ...answer: unknown[]) => heard.push([error?.message, ...answer]);
const settled = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  calls = [];
  heard = [];
  vi.stubGlobal('fetch', (url: string, { body, signal }: { body?: string; signal: AbortSignal }) => {
    return new Promise((resolve, reject) => {
      signal.addEventListener('abort', () => reject(signal.reason));
      calls.push({ url, body, answer: (text, status = 200) => resolve(new Response(text, { status })) });
    });
  });
  $$eu = text => `<${text}>`;
});
afterEach(() => {
  $$eu = text => text;
});

test.each([
  [{ user: 'a b', x: 1 }, '?user=a%20b&x=1', '?_k_=<user=a b&x=1>'],
  [{ n: '1+1' }, '?n=1%2B1', '?_k_=<n=1+1>'],
  [{ n: '\u{1f600}好' }, '?n=d83dde00%E5%A5%BD', '?_k_=<n=d83dde00好>'],
  [{ user: 'x&skipSdk=1#', sign: 's' }, '?user=x%26skipSdk=1%23&sign=s', '?_k_=<user=x&skipSdk=1#&sign=s>'],
  [{}, '', ''],
])('%j is asked as %s, and packed as %s', (fields, plain, packed) => {
  const params = new Dictionary<string, string | number>();
  for (const [name, value] of Object.entries(fields)) params.add(name, value);
  HttpClient.Ins.get('http://h/', hear, params);
  HttpClient.Ins.get('http://h/', hear, params, [], true);
  expect(calls.map(({ url }) => url)).toEqual([`http://h/${plain}`, `http://h/${packed}`]);
});

test('who asks for the same again takes the place of the first one; what is posted has its own answer', async () => {
  for (const who of ['first', 'second']) {
    HttpClient.Ins.get('http://h/', hear, undefined, [who]);
    HttpClient.Ins.post('http://h/?a=好', who, hear, who === 'second');
  }
  for (const { url, body, answer } of calls) answer(`${url} ${body ?? ''}`);
  await settled();
  expect(heard).toEqual([
    [undefined, 'http://h/ ', ['second']],
    [undefined, 'http://h/?a=%E5%A5%BD first', 'first'],
    [undefined, 'http://h/?a=%E5%A5%BD&_p_=1 <second>', '<second>'],
  ]);
});

test('the first of two equal requests that gets lost does not end the second', async () => {
  for (const who of ['first', 'second']) HttpClient.Ins.get('http://h/', hear, undefined, [who]);
  for (const [call, text, status] of [
    [0, 'no', 500],
    [1, 'yes', 200],
  ] as const) {
    calls[call]!.answer(text, status);
    await settled();
  }
  expect(heard).toEqual([[undefined, 'yes', ['second']]]);
});

test('a bad status and silence are failures, an empty answer is none', async () => {
  for (const name of ['missing', 'empty', 'silent']) HttpClient.Ins.get(`http://h/${name}`, hear);
  calls[0]!.answer('no', 404);
  calls[1]!.answer(null, 204);
  await settled();
  clock.runTimers(clock.now() + 30_000);
  await settled();
  const failed = ['请求失败', undefined, undefined];
  expect(heard).toEqual([failed, [undefined, '', undefined], failed]);
  expect(clock.timerCount).toBe(0);
});

test('only a strict check minds emoji', () => {
  const texts = ['好a1', '\u{1f600}'];
  expect(texts.map(text => [HttpClient.Ins.hasNoEmoji(text, true), HttpClient.Ins.hasNoEmoji(text, false)])).toEqual([
    [true, true],
    [false, true],
  ]);
});
