import { expect, test } from 'vitest';
import { WebField } from '../../../src/boot/config/webNames';
import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import { RoleMsg } from '../../../src/player/RoleMsg';
import { createOrder, packGoods, settleOrder } from '../../centre/orders';
import { roleOf } from '../boot/accounts';
import type { Client } from '../server/Client';
import type { Message } from '../server/frames';
import { sells } from './payments';
import { PlayerRole } from './role';

test('what was paid for comes unasked, and lifts the VIP level', () => {
  const pushes: Message[] = [];
  const { role } = roleOf('payer');
  const client: Pick<Client, 'send' | 'afterAnswer'> = { send: message => pushes.push(message), afterAnswer() {} };
  role.player.client = client as Client;
  const { currencies } = role.player.get(PlayerRole);
  const [before = 0] = currencies;
  const buy = (goodsId: string) => {
    const order = createOrder({ [WebField.roleId]: String(role.player.roleId), [WebField.goodsId]: goodsId });
    settleOrder({ [WebField.orderId]: (order as { data: { orderID: string } }).data.orderID });
  };
  for (const goodsId of ['1', '1', '2']) buy(goodsId);
  const { cmd: ofPayment, message } = RoleMsg.commands.payPush.in;
  const paid = pushes.filter(({ module, cmd }) => module === RoleMsg.id && cmd === ofPayment);
  expect(paid.map(({ body }) => ProtoCodec.decode(message, body))).toMatchObject([
    { vipState: { vipLevel: 1, exp: 60 }, gained: { currencies: [{ kind: 1, code: 1, num: 120 }] } },
    { vipState: { vipLevel: 1, exp: 120 }, gained: { currencies: [{ num: 60 }] } },
    { vipState: { vipLevel: 2, exp: 420, pay: { payAmount: 42 } }, gained: { currencies: [{ num: 600 }] } },
  ]);
  expect(currencies[0]).toBe(before + 780);
});

/** No activity has this id. */
const NOBODYS = 900_016;

test('what an activity sells is handed out by whoever sells it, and costs nothing when nobody does', () => {
  const { role } = roleOf('packer');
  const { vip } = role.player.get(PlayerRole);
  const options = { actCode: NOBODYS, code: 3 };
  const { data } = createOrder({
    [WebField.roleId]: String(role.player.roleId),
    [WebField.goodsId]: String(packGoods(30)),
    payKind: '2',
    code: '3',
    extension: encodeURIComponent(JSON.stringify(options)),
  });
  const settle = () => settleOrder({ [WebField.orderId]: data!.orderID! }).msg === 'success';
  const sold: unknown[] = [];
  expect([settle(), vip.exp]).toEqual([false, 0]);
  sells(NOBODYS, (_, { code }) => (code === '3' ? () => sold.push(code, vip.exp) : undefined));
  expect([settle(), settle(), sold, vip.exp]).toEqual([true, false, ['3', 300], 300]);
});
