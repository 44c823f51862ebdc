import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { gm } from '../../../world/game/gm/gm';
import { answerNext } from '../../../world/game/server/testing';
import { startWorld } from '../../../world/main';
import { Logger } from '../../core/log/Logger';
import { TickMgr } from '../../core/time/TickMgr';
import { EditBox } from '../../engine/components/EditBox';
import { Label } from '../../engine/components/Label';
import { engine } from '../../engine/Engine';
import { Node } from '../../engine/Node';
import { sessionPort } from '../../net/session/sessionPort';
import { DevLoginComponent } from './DevLoginComponent';

let world: Awaited<ReturnType<typeof startWorld>>;
/** What the account service was asked for. */
let asked: string[][];
/** What it answers, by the action. */
let service: Record<string, string>;
/** When the game connected to a server, in its seconds. */
let connected: number[];
let seconds: number;
let tester: DevLoginComponent;

beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.close());

beforeEach(() => {
  [asked, connected, seconds] = [[], [], 0];
  const server = { s_name: '一区', s_ip: '127.0.0.1', port: world.port, area: 1, s_id: 1 };
  const servers = JSON.stringify([server, { ...server, s_name: '二区', port: 1 }]);
  service = { login: '{"success":0,"key":"private"}', serverlist: servers, register: '{"success":0}' };
  vi.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    const query = [...new URL(String(address)).searchParams];
    asked.push(query.map(([name, value]) => `${name}=${value}`));
    const answer = service[query[0]![1]];
    return new Response(answer, { status: answer === undefined ? 500 : 200 });
  });
  sessionPort.openSocket = url => {
    connected.push(seconds);
    return new NodeSocket(url) as unknown as WebSocket;
  };
  const node = new Node('login');
  engine.root.addChild(node);
  tester = node.addComponent(DevLoginComponent);
  const box = (string: string) => Object.assign(new Node().addComponent(EditBox), { string });
  Object.assign(tester, { phpUrl: 'http://accounts/api', accountBox: box('阿朱'), passwordBox: box('hush&1') });
  tester.serverLabel = new Node().addComponent(Label);
});

/** The game goes on until that is so, or for some seconds. */
async function play(isOver = () => false): Promise<void> {
  for (let i = 0; i < 300 && seconds < 3 && !isOver(); i++) {
    await new Promise(resolve => setTimeout(resolve, 2));
    TickMgr.Ins.tick(0.01);
    seconds += 0.01;
  }
}

test('a developer comes from the account service to a test battle on the first server', async () => {
  const battle = answerNext(gm, 'testBattle', {});
  tester.login();
  await play(() => battle.mock.calls.length > 0);
  expect(battle.mock.calls[0]?.[0]).toMatchObject({ attacks: [{ code: 41040010 }], defends: [{ code: 41040010 }] });
  expect(tester.serverLabel!.string).toBe('一区');
  expect(connected).toHaveLength(2);
  expect(connected[1]! - connected[0]!).toBeGreaterThanOrEqual(1);
  expect(asked[0]).toEqual(expect.arrayContaining(['action=login', 'user=阿朱', 'pwd=hush&1']));
  expect(JSON.stringify(Logger.lines)).not.toMatch(/hush|private/);
});

test.each<[string, string | undefined, string | undefined, number]>([
  ['it refuses', '{"success":1}', undefined, 1],
  ['it doesn’t say that it agrees', '{}', undefined, 1],
  ['it fails', undefined, undefined, 1],
  ['it talks nonsense', '<html>', undefined, 1],
  ['it has no server', '{"success":0}', '[]', 2],
  ['it has no list of servers', '{"success":0}', '{"success":0}', 2],
])('the login ends with the account service when %s', async (_, login, serverlist, questions) => {
  Object.assign(service, { login, serverlist });
  tester.login();
  await play(() => seconds > 0.2);
  expect([asked.length, connected]).toEqual([questions, []]);
});

test('an account that has been registered isn’t logged in', async () => {
  tester.regist();
  await play(() => seconds > 0.2);
  expect([asked.map(([action]) => action), connected]).toEqual([['action=register'], []]);
});
