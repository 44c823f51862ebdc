import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import type { LoginR } from '../../../src/boot/session/LoginMsg';
import { LoginProxy } from '../../../src/boot/session/LoginProxy';
import type { EnterGameR, GuideRecord, InitDataR } from '../../../src/boot/session/SystemMsg';
import { SystemProxy } from '../../../src/boot/session/SystemProxy';
import { NetErrorHandler } from '../../../src/net/session/NetErrorHandler';
import { NetEvent } from '../../../src/net/session/NetEvent';
import { NetProxyRegistry } from '../../../src/net/session/NetProxyRegistry';
import { NetSession } from '../../../src/net/session/NetSession';
import { sessionPort } from '../../../src/net/session/sessionPort';
import { startWorld } from '../../main';

let world: Awaited<ReturnType<typeof startWorld>>;

beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.close());
beforeEach(() => {
  sessionPort.openSocket = url => new NodeSocket(url) as unknown as WebSocket;
});
afterEach(() => {
  NetSession.Ins.close();
});

/** The client itself talks to the world. */
async function connect(address: string): Promise<void> {
  NetSession.Ins.close();
  NetSession.Ins.init(`ws://${address}`, NetProxyRegistry, NetErrorHandler);
  const opened = new Promise<void>(resolve => NetSession.Ins.on(NetEvent.Open, () => resolve(), world));
  NetSession.Ins.connect();
  await opened;
  NetSession.Ins.offAll();
}

const ask = <T>(send: (args: unknown[]) => void) => new Promise<T>(resolve => send([resolve]));

async function login(accountId: string): Promise<LoginR> {
  await connect(`127.0.0.1:${world.port}`);
  return ask<LoginR>(args => LoginProxy.Ins.requestLogin({ accountId }, args));
}

async function enter({ roleId, gameUrl }: NonNullable<LoginR['role']>, enterKey: string): Promise<EnterGameR> {
  await connect(gameUrl);
  return ask<EnterGameR>(args => SystemProxy.Ins.requestEnterGame({ roleId, enterKey }, args));
}

test('an account has one role, which keeps what it has done', async () => {
  const first = await login('阿青');
  expect(first).toMatchObject({ newRole: true, role: { roleId: expect.any(Number) } });
  const { timeZone, sysDt, serverOpenDt } = await enter(first.role!, first.role!.enterKey);
  expect([timeZone, sysDt > serverOpenDt]).toEqual(['+08', true]);
  for (const guide of ['1', '30']) await ask(args => SystemProxy.Ins.saveGuide({ guide }, args));

  const again = await login('阿青');
  expect([again.newRole, again.role!.roleId]).toEqual([false, first.role!.roleId]);
  await enter(again.role!, again.role!.enterKey);
  const { err, roleData, adventureData, guideData, bagData, taskData2 } = await ask<InitDataR>(args =>
    SystemProxy.Ins.requestInitData({}, args),
  );
  expect(err).toBe(0);
  expect(roleData!.info).toMatchObject({ roleId: first.role!.roleId, name: first.role!.name, level: 1 });
  expect([roleData!.counters!.currencies!.length, adventureData!.stageInfo!.stage]).toEqual([22, 3]);
  expect([(guideData as GuideRecord).guide, bagData?.err, taskData2?.err]).toEqual(['{"1":1,"30":1}', 0, 0]);
});

test('nobody enters the game for another one', async () => {
  const { role } = await login('阿紫');
  expect((await enter(role!, 'guessed')).err).toBe(1);
});
