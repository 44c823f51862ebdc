/*
 * Runs the client's own web code against a server started in the same process, so that both sides
 * of signing, scrambling and paging are tested together. `webPort` is pointed at that server, and
 * `ask` sends an action in one of four ways and waits for the text. The tests share the server, so
 * accounts and orders made in one are still there in the next.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { agentDefaults } from '../../src/boot/config/agentDefaults';
import { scramble, unscramble } from '../../src/boot/config/scramble';
import { WebField, WebPage } from '../../src/boot/config/webNames';
import { Dictionary } from '../../src/core/collections/Dictionary';
import { centre, signing } from '../../src/core/settings';
import { HostType } from '../../src/net/web/HostType';
import { HttpClient } from '../../src/net/web/HttpClient';
import { WebApi } from '../../src/net/web/WebApi';
import { type WebCallback, webPort } from '../../src/net/web/webPort';
import { startWorld } from '../main';
import { type Payment, shop } from './orders';
import { scrambled, unscrambled } from './scramble';

/**
 * A copy of the members as they were, because the setup overwrites `hosts` and `agent` on the
 * shared object; `afterAll` puts them back.
 */
const plainPort = { ...webPort };
let world: Awaited<ReturnType<typeof startWorld>>;
let suffix: string;

beforeAll(async () => {
  world = await startWorld();
  webPort.hosts = () => ({ getHost: () => world.url + centre.url, PtId: '1' });
  // `suffix` is read anew at each call, so a test can spoil the signature of its next request, and
  // `beforeEach` restores the right one.
  webPort.agent = () => ({ serVer: '100', osCode: '2', channel: 'test', subChannel: '', signSuffix: suffix });
});
afterAll(() => {
  Object.assign(webPort, plainPort);
  return world.close();
});
beforeEach(() => {
  suffix = signing.web + agentDefaults.project;
});

type Send = (params: Dictionary<string, string | number>, callback: WebCallback) => void;
const sent: Send = (params, callback) => WebApi.get(HostType.Login, params, callback);
const packed: Send = (params, callback) => WebApi.get2(HostType.Pay, params, callback);
const posted: Send = (params, callback) => WebApi.post2(HostType.Pay, params, callback);
const unsigned: Send = (params, callback) => HttpClient.Ins.get(world.url + centre.url, callback, params);

function ask(action: string, fields: object, send = sent): Promise<string | undefined> {
  const params = new Dictionary<string, string | number>().add('action', action);
  for (const [name, value] of Object.entries(fields)) params.add(name, value);
  // Resolves with the text whatever the first argument says, so a page that isn't found gives
  // undefined and not a rejection.
  return new Promise(resolve => send(params, (_, text) => resolve(text)));
}
const askJson = async (...args: Parameters<typeof ask>) => JSON.parse((await ask(...args)) ?? '{}');

test.each(['', 'A', 'a=1&b=二 &c=\u{1f600}', '{"a":"\\"x\\\\\\n"}', '长'.repeat(300) + 'x'.repeat(300)])(
  'either side reads what the other one scrambles: %j',
  text => {
    // Each side reads the other's output; a round trip within one side would miss a difference
    // between them.
    expect([unscrambled(scramble(text)), unscramble(scrambled(text))]).toEqual([text, text]);
  },
);

test('an account is registered once, and finds its last server first', async () => {
  const user = { [WebField.account]: 'mo' };
  const registering = () => askJson(WebPage.register, user, unsigned);
  // The calls run in the order of the list: login fails, registering works, registering again
  // fails. `success` is 0 when it worked.
  expect([(await askJson(WebPage.login, user)).success, await registering(), (await registering()).success]).toEqual([
    1,
    { success: 0 },
    1,
  ]);
  const first = await askJson(WebPage.login, user);
  expect(first).toMatchObject({ success: 0, userId: 'mo', slist: [{ id: 12, addr: '127.0.0.1', port2: world.port }] });
  // The list becomes [3], then [5, 3], then [3, 5]: a server moves to the front and isn't listed
  // twice.
  for (const id of [3, 5, 3]) {
    await ask(WebPage.enterServer, { [WebField.accountId]: 'mo', [WebField.serverId]: id });
  }
  const { slist } = await askJson(WebPage.latestServers, { [WebField.accountId]: 'mo' });
  expect(slist.map(({ id }: { id: number }) => id)).toEqual([3, 5]);
});

test('an order can be settled once; the first of its goods brings twice as much, and then they count as bought', async () => {
  const paid: Payment[] = [];
  shop.handOut = payment => paid.push(payment) > 0;
  // This is 2 to the power of 53 plus 1, which a number can't hold: it would end in 992. It comes
  // back whole only if it stays text all the way.
  const roleId = '9007199254740993';
  const role = { [WebField.roleId]: roleId };
  const order = (goodsId: number) => askJson(WebPage.order, { ...role, [WebField.goodsId]: goodsId }, posted);
  // Both orders exist before either is paid, so the double amount has to go to the first one
  // settled: 600, then 300.
  const orders = [await order(2), await order(2)].map(({ data }) => data.orderID);
  const settle = (orderId: string) => askJson(WebPage.testPay, { [WebField.orderId]: orderId }, packed);
  expect((await order(99)).status).toBe('error');
  expect([await settle(orders[0]), await settle(orders[0]), await settle(orders[1])]).toEqual([
    { msg: 'success' },
    { msg: 'no such order' },
    { msg: 'success' },
  ]);
  expect(paid).toEqual([600, 300].map(ingots => ({ roleId, price: 30, ingots })));
  const { list, bought } = JSON.parse(unscramble((await ask(WebPage.payList, role, packed))!));
  expect([list[1].code_id, bought]).toEqual([2, [2, 2]]);
});

test.each([sent, packed, posted])('a signature holds whatever the player has written', async send => {
  expect(await askJson(WebPage.report, { content: '你好 \u{1f600}+%' }, send)).toEqual({ success: 0 });
});

test('only who knows the secret is answered, and only what we know', async () => {
  expect(await ask('nothing', {})).toBeUndefined();
  suffix = 'guess';
  expect(await askJson(WebPage.serverList, {})).toEqual({ success: 1, msg: '签名错误' });
});
