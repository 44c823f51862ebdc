/*
 * Runs the client log as a whole against fake requests and the headless clock. `FakeRequest` takes
 * the place of `XMLHttpRequest` and collects what is sent in the shared list `sent`; `posted`
 * answers each request with 200 and returns the records. `start` begins the log and lets its first
 * timer fire, and `logIn` adds an account and a role. Tests about refusals and silence take
 * requests from `sent` themselves.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { drivers } from '../../engine/drivers';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { system } from '../../engine/system';
import { hosts } from '../hosts/hosts';
import { startClientLog } from './clilog';

/** Every request, until the test answers it. */
class FakeRequest {
  static sent: FakeRequest[] = [];
  url = '';
  timeout = 0;
  status = 0;
  responseText = '';
  record: Record<string, unknown> = {};
  onload = () => {};
  ontimeout = () => {};

  open(_method: string, url: string) {
    this.url = url;
  }

  send(text: string) {
    this.record = JSON.parse(text);
    FakeRequest.sent.push(this);
  }

  answer(status: number) {
    this.status = status;
    this.onload();
  }
}

/**
 * The same array that `send` pushes to, so it has to be emptied in place and not replaced.
 */
const { sent } = FakeRequest;
const { error: consoleError } = console;

/** Answers all that is sent, and gives what it was. */
function posted(): Record<string, unknown>[] {
  const records: Record<string, unknown>[] = [];
  for (let request = sent.shift(); request; request = sent.shift()) {
    records.push({ ...request.record, path: new URL(request.url).pathname });
    // The answer makes the queue send its next record at once, so the following `shift` finds it
    // and the loop ends with an empty queue.
    request.answer(200);
  }
  return records;
}

const start = () => {
  startClientLog();
  // The host is watched from a timer of 1 ms, and `advance` counts in seconds.
  clock.advance(0.001);
};

beforeEach(() => {
  sent.length = 0;
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  console.error = () => {};
});

afterEach(() => {
  console.error = consoleError;
});

function logIn() {
  start();
  posted();
  $log.setSdkUid('u1');
  // The id is 2^53 + 1, which a number can't hold exactly. `setComm` itself posts nothing, so what
  // `logIn` returns comes from `setSdkUid`.
  $log.setComm({ roleid: 9007199254740993n, lv: 7, roleCreateTime: 1700000000 });
  return posted();
}

test('a start is told with what is known of device and player', () => {
  // The constructor overwrites the stored `model`, while the stored `rolename` stays.
  drivers.storage.set('_clilog_comm_', '{"rolename":"青莲","model":"old"}');
  start();
  const [record, ...others] = posted();
  // There is no account yet, so `only` is an empty uid, an underscore and the first index.
  expect(record).toMatchObject({
    path: '/pkp/all',
    table: 'startup',
    startver: 'hello',
    rolename: '青莲',
    server: 'nothing',
    only: '_1',
    onlineTimelen: '0:00:00.001',
  });
  expect(record!['model']).toMatch(/^engineVer:2\.4\.0.*\|winSize:{"width":720,"height":1280}\|safeArea:{/);
  expect(others).toEqual([]);
});

test('seconds and milliseconds give the same local time', () => {
  start();
  // 1700000000 is below `LAST_SECOND`, so it is multiplied by 1000; the longer one is taken as it
  // is.
  expect($log.fmtTime(1700000000)).toBe($log.fmtTime(1700000000000));
  // Day and hour depend on the machine's time zone and are therefore taken from `Date`.
  const date = new Date(1700000000123);
  expect($log.fmtTime(1700000000123)).toBe(
    `2023-11-${date.getDate()} ${String(date.getHours()).padStart(2, '0')}:13:20.123`,
  );
});

test('the records of one order are one for the server, and ids keep their digits', () => {
  logIn();
  $log.payCreateOrder({ orderId: 'o1', price: 6, reward: '月卡' });
  // Without an argument it takes `o1` from the order just created.
  $log.payCall();
  $log.paySucc({ orderId: 'o1', serverSucTime: 1700000000 });
  // App, role and order, joined by underscores. The web entry sets no package, so the app is still
  // `APP_ALIAS`.
  const only = 'vmr_h5_9007199254740993_o1';
  const order = { table: 'rolePay', path: '/pkp/all/pay', only, lv: 7, roleid: '9007199254740993' };
  expect(posted()).toMatchObject([
    { ...order, price: 6, reward: '月卡', currencySymbol: 'CNY', payTime: '2000-01-01 00:00:00' },
    { ...order, payTime: $log.fmtTime(clock.now()) },
    { ...order, serverSucTime: $log.fmtTime(1700000000) },
  ]);
});

test('without a player there are no logins and no payments', () => {
  start();
  posted();
  // An unknown `roleid` stops the login and the payment, an empty uid stops the first event.
  $log.login('login');
  $log.payCreateOrder({ orderId: 'o1' });
  $log.firstEvent('shop');
  expect(posted()).toEqual([]);
});

test('a first time comes once for each account, also after the next start', () => {
  expect(logIn()).toMatchObject([{ path: '/pkp/all/first', eventname: '_setSdkUid', only: 'f_vmr_h5_u1__setSdkUid' }]);
  $log.firstEvent('shop', 'gem');
  // The message is not part of the key, so leaving it out doesn't make this a new event.
  $log.firstEvent('shop');
  expect(posted()).toMatchObject([{ eventname: 'shop', msg: 'gem' }]);
  // The new log has an empty `firsts`; it gets the uid from the stored fields and finds the
  // event's key in storage.
  start();
  posted();
  $log.firstEvent('shop');
  expect(posted()).toEqual([]);
  $log.setSdkUid('u2');
  $log.firstEvent('shop');
  expect(posted()).toMatchObject([{ eventname: '_setSdkUid' }, { eventname: 'shop' }]);
});

test('an error that repeats itself is posted five times between two shows, and all errors a hundred times', () => {
  start();
  posted();
  // A line begins with "lost|" and these characters. Being longer than 128, it is compared by its
  // first 127, which the number at the end never reaches.
  const same = 'x'.repeat(127);
  const fail = (times: number, text = (i: number) => `${same}${i}`) => {
    for (let i = 0; i < times; i++) console.error('lost', text(i), { hp: 0 });
    return posted().length;
  };
  expect(fail(6)).toBe(5);
  // Coming back to the screen clears the counts of single texts and the total.
  engine.setHidden(true);
  engine.setHidden(false);
  expect(fail(6)).toBe(5);
  // These texts all differ, so only the total of 100 holds them back: 5 were used since the last
  // show, which leaves 95.
  expect(fail(200, String)).toBe(95);
});

test('what the console says of an error reaches the log, but for its own lines', () => {
  start();
  posted();
  const circle: { self?: object } = {};
  circle.self = circle;
  console.error('broken', { id: 5 }, null, circle);
  console.error('clilog post error');
  // Values are joined by "|". Null comes out as "undefined", and an object that refers to itself,
  // which JSON can't write, as "[obj catch]".
  expect(posted()).toMatchObject([{ file: 'console.error', localstr: 'broken|{"id":5}|undefined|[obj catch]' }]);
});

test('a record that the server refuses is sent seven times, and the others wait for it', () => {
  start();
  $log.info('later');
  const tables: unknown[] = [];
  while (sent.length) {
    const request = sent.shift()!;
    tables.push(request.record['table']);
    request.answer(request.record['table'] === 'startup' ? 500 : 200);
    // The retry comes after 2.5 s: nothing may be sent after 2.4, and the last 0.1 brings it. The
    // seventh refusal has no retry left, so `info` follows at once and the check no longer
    // applies.
    clock.advance(2.4);
    if (tables.length < 7) expect(sent).toEqual([]);
    clock.advance(0.1);
  }
  expect(tables).toEqual([...Array(7).fill('startup'), 'info']);
});

test('a record that nobody answers lets the others pass', () => {
  start();
  $log.info('later');
  expect(sent[0]!.timeout).toBe(30000);
  // A timeout reaches `onAnswer` without a status: `info` goes out at once, and `startup` comes
  // again after 2.5 s.
  sent.shift()!.ontimeout();
  expect(posted()).toMatchObject([{ table: 'info' }]);
  clock.advance(2.5);
  expect(posted()).toMatchObject([{ table: 'startup' }]);
});

test.each([
  ['Chrome/120.0 Safari/537.36', 'Chrome', '120.0'],
  ['Chrome/120.0 Safari/537.36 Edg/119.5', 'Edg', '119.5'],
  ['Version/17.2 Safari/605.1', 'Safari', '17.2'],
])('the browser behind "%s" is %s', (userAgent, name, version) => {
  vi.stubGlobal('navigator', { userAgent: `Mozilla/5.0 (X11) AppleWebKit/537.36 ${userAgent}` });
  start();
  expect(posted()[0]!['model']).toContain(`|browserType:${name}|browserVersion:${version}|`);
});

test('the page says where the log goes', () => {
  vi.stubGlobal('$logUrl', 'http://127.0.0.1:5/log');
  start();
  expect(sent[0]!.url).toBe('http://127.0.0.1:5/log');
});

test('WeChat tells of the app, of returns and of errors', () => {
  system.platform = 104;
  const listeners: Record<string, (event?: unknown) => void> = {};
  hosts.wx = {
    getSystemInfoSync: () => ({ brand: 'X', model: 'P9' }),
    getAccountInfoSync: () => ({ miniProgram: { appId: 'wx1', envVersion: 'release', version: '3' } }),
    getLaunchOptionsSync: () => ({ scene: 1001 }),
    getEnterOptionsSync: () => ({ scene: 1089 }),
    onShow: (listener: () => void) => (listeners['show'] = listener),
    onError: (listener: () => void) => (listeners['error'] = listener),
  } as unknown as typeof hosts.wx;
  start();
  // So soon after the start this show gives no record; the one 6 s later does.
  listeners['show']!();
  clock.advance(6);
  listeners['show']!();
  listeners['error']!({ message: 'no such method', stack: 'at a' });
  const [first, ...others] = posted();
  expect(first).toMatchObject({ startver: 'cool wx', demo: '{"scene":1001}', pkname: 'wx1' });
  // Parts stand in the order in which they were added, the host's before the screen's. `cpuType`
  // is undefined here and left out.
  expect(first!['model']).toContain('|ver:release_3|brand:X|model:P9|winSize');
  expect(others).toMatchObject([
    { startver: 'onShow wx', demo: '{"scene":1089}' },
    { file: 'wx.onError', oriErr: 'no such method', localstr: 'at a' },
  ]);
});

test('on vivo, a deep link tells which advert brought the player', () => {
  system.platform = 108;
  const custom_params = JSON.stringify({ origin_uri: 'game://x?adid=7&clickid=c5&source_aid=s' });
  hosts.qg = {
    getSystemInfoSync: () => ({ miniGame: { package: 'com.vm' } }),
    getLaunchOptionsSync: () => ({ query: { internal_channel: 'deeplink', custom_params } }),
    onError() {},
  } as unknown as typeof hosts.qg;
  start();
  // Values come from the query of `origin_uri`. Names that the link lacks, such as `creativeid`,
  // stay with nothing behind the colon.
  const demo = 'adid:7|clickid:c5|creativeid:|creativetype:|source_aid:s';
  expect(posted()).toMatchObject([{ startver: 'cool vivo', pkname: 'com.vm', demo }]);
});
