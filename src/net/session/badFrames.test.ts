import { beforeEach, expect, test, vi } from 'vitest';
import { writeAnswer } from '../../../world/game/server/frames';
import { TickMgr } from '../../core/time/TickMgr';
import { message, text, u32 } from '../message/message';
import { ProtoCodec } from '../message/ProtoCodec';
import { NetEvent } from './NetEvent';
import { NetSession } from './NetSession';
import { sessionPort } from './sessionPort';

const Question = message({});
const Answer = message({ err: u32(1), text: text(2) });
const sound = ProtoCodec.encode({ text: 'sound' }, Answer).finish();

let socket: WebSocket;
let heard: unknown[];

beforeEach(() => {
  heard = [];
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  socket = { readyState: 1, OPEN: 1, send() {}, close() {} } as unknown as WebSocket;
  sessionPort.openSocket = () => socket;
  const session = NetSession.Ins;
  session.register(9, 1, { name: 'ask', messageClass: Question, answerCmd: 2 });
  session.register(9, 2, { name: 'askR', messageClass: Answer, callback: answer => heard.push({ ...answer }) });
  session.on(NetEvent.Timeout, () => heard.push('time-out'), heard);
  session.init('ws://server');
  session.connect();
});

const receive = (data: unknown) => socket.onmessage!({ data } as MessageEvent);
const frame = (sid: number, body: Uint8Array, cmd = 2) => writeAnswer({ sid, module: 9, cmd, body })[0]!;
const packed = (...body: number[]) => Uint8Array.of(0, 0, 1, 0, 1, 9, 0, 2, 1, ...body);

test.each<[string, unknown]>([
  ['ends in its header', frame(1, sound).subarray(0, 8)],
  ['is a text', '99999999999'],
  ['has an unknown command', frame(1, sound, 77)],
  ['breaks off', frame(1, sound.subarray(0, 4))],
  ['has a field longer than itself', frame(1, Uint8Array.of(18, 255, 255, 255, 255, 15, 65))],
  ['has a field of no known type', frame(1, Uint8Array.of(31, 1))],
  ['is said to be compressed and is not', packed(...sound)],
  ['claims to unpack into 4 GB', packed(0x4f, 10, 0, 0, 0, 255, 255, 255, 255, 1)],
])('a frame that %s leaves a log line, and its request runs out of time', (_, data) => {
  NetSession.Ins.send(9, 1);
  receive(data);
  expect([heard, vi.mocked(console.error).mock.calls.length + vi.mocked(console.warn).mock.calls.length]).toEqual([
    [],
    1,
  ]);
  for (let i = 0; i < 7; i++) TickMgr.Ins.tick(1);
  NetSession.Ins.send(9, 1);
  receive(frame(2, sound));
  expect(heard).toEqual(['time-out', { text: 'sound' }]);
});

test('whatever comes, the session lives on', () => {
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % below;
  };
  const long = ProtoCodec.encode({ text: '长'.repeat(2000) }, Answer).finish();
  const frames = [frame(1, sound), frame(2, long)];
  for (let i = 0; i < 5000; i++) {
    NetSession.Ins.send(9, 1);
    const bytes = Uint8Array.from(frames[random(2)]!);
    for (let changes = random(4); changes >= 0; changes--) bytes[random(random(2) ? 12 : bytes.length)] = random(256);
    receive(bytes.subarray(0, random(3) ? bytes.length : random(bytes.length)));
  }
  heard = [];
  receive(frame(0, sound));
  expect(heard).toEqual([{ text: 'sound' }]);
});

test('a host may send blobs, which keep their order however long one takes to read', async () => {
  const blob = (text: string) => new Blob([new Uint8Array(frame(0, ProtoCodec.encode({ text }, Answer).finish()))]);
  const slow = blob('slow');
  const bytes = await slow.arrayBuffer();
  slow.arrayBuffer = () => new Promise(resolve => setTimeout(() => resolve(bytes), 20));
  receive(slow);
  receive(blob('quick'));
  await vi.waitFor(() => expect(heard).toHaveLength(2));
  expect(heard).toEqual([{ text: 'slow' }, { text: 'quick' }]);
});
