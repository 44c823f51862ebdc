import { createHash } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { Dictionary } from '../../core/collections/Dictionary';
import { clock } from '../../engine/headless/drivers';
import { HostType } from './HostType';
import { HttpClient } from './HttpClient';
import { HttpMethodType } from './HttpMethodType';
import { WebApi } from './WebApi';
import { type WebParams, webPort } from './webPort';

const callback = () => {};
let sent: unknown[][];

beforeEach(() => {
  sent = [];
  Object.assign(HttpClient.Ins, {
    get: (address: string, done: unknown, params: WebParams, _args: unknown, pack: boolean) => {
      const fields = params
        .getKeys()
        .toArray()
        .map(key => `${key}=${params.getByKey(key)}`);
      sent.push(['get', address, done, fields.join('&'), pack]);
    },
    post: (...args: unknown[]) => sent.push(['post', ...args]),
  });
  Object.assign(webPort, {
    hosts: () => ({ getHost: (type: HostType) => (type === HostType.Pay ? 'http://pay' : undefined), PtId: '3' }),
    agent: () => ({ serVer: '100', osCode: '2', channel: 'c', subChannel: 's', signSuffix: 'secret' }),
  });
});

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

test('the signature covers the sorted fields as they stand, and the secret', () => {
  const params: WebParams = new Dictionary<string, string>().add('b', '二 &').add('a', '1');
  for (const method of [HttpMethodType.Get, HttpMethodType.Post]) {
    expect(WebApi.calSign(params, method)).toBe(md5('a=1&b=二 &secret'));
  }
});

test('a request names its page and its client, and can be sent again', () => {
  const params: WebParams = new Dictionary<string, string>().add('action', 'buy').add('os_code', '9').add('id', '5');
  const time = clock.now();
  const client = `serVer=100&os=2&channel=c&subChannel=s&pid=3&time=${time}`;
  const sign = md5(`channel=c&id=5&os=2&page=buy&pid=3&serVer=100&subChannel=s&time=${time}secret`);
  const query = `id=5&${client}&page=buy&sign=${sign}`;
  WebApi.get(HostType.Pay, params, callback);
  WebApi.get2(HostType.Pay, params, callback);
  WebApi.post2(HostType.Pay, params, callback);
  const body = JSON.stringify(Object.fromEntries(new URLSearchParams(query)));
  expect(sent).toEqual([
    ['get', 'http://pay', callback, query, false],
    ['get', 'http://pay', callback, query, true],
    ['post', 'http://pay', body, callback, true],
  ]);
});

test('without a host nothing is sent', () => {
  for (const send of [WebApi.get, WebApi.get2, WebApi.post2]) send(HostType.Login, new Dictionary(), callback);
  expect(sent).toEqual([]);
});
