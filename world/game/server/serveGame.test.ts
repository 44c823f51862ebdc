import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ask, serverModule, tell } from '../../../src/net/message/serverModule';
import { type RequestFrame, readAnswer, writeRequest } from '../../../src/net/session/frames';
import { startWorld } from '../../main';
import { answers } from './answers';

const TestMsg = serverModule(252, {
  forgotten: ask(1, {}, {}, { answerCmd: 9 }),
  broken: ask(3, {}, {}),
  told: tell(5, {}),
});
answers(TestMsg, {
  broken: () => {
    throw new Error('careless service');
  },
});

let world: Awaited<ReturnType<typeof startWorld>>;
beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.close());
beforeEach(() => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

/** Sends the frames and gives what comes back until the world has answered the last one or hung up. */
async function talk(...frames: Uint8Array[]): Promise<string[]> {
  const socket = new WebSocket(`ws://127.0.0.1:${world.port}`);
  const heard: string[] = [];
  await new Promise<void>(done => {
    socket.on('open', () => {
      for (const frame of frames) socket.send(frame);
    });
    socket.on('message', (data: Buffer) => {
      const { sid, module, cmd, body } = readAnswer(data)!;
      heard.push(`${module}/${cmd}: ${[...body]}`);
      if (sid === frames.length) done();
    });
    socket.on('close', () => {
      heard.push('closed');
      done();
    });
  });
  socket.terminate();
  return heard;
}

const requests = (...of: [module: number, cmd: number][]) =>
  of.map(([module, cmd], i): RequestFrame => ({ module, cmd, sid: i + 1 })).map(writeRequest);

test('what nobody answers is refused and named once, and what is only told is not answered', async () => {
  const frames = requests([254, 6], [254, 6], [TestMsg.id, 1], [TestMsg.id, 5], [TestMsg.id, 3]);
  expect(await talk(...frames)).toEqual(['254/7: 8,2', '254/7: 8,2', '252/9: 8,2', '252/4: 8,2']);
  expect(vi.mocked(console.warn).mock.calls).toEqual([
    ['world: nobody answers request 254/6'],
    ['world: nobody answers request 252/1'],
  ]);
  expect(console.error).toHaveBeenCalledOnce();
});

test.each<[string, (frame: Uint8Array) => Uint8Array]>([
  ['another command than was signed', frame => frame.with(3, frame[3]! + 1)],
  ['a wrong length', frame => frame.with(1, 0)],
  ['half a frame', frame => frame.subarray(0, 20)],
  ['a foreign signature', frame => frame.with(20, 0)],
])('%s ends the connection', async (_, damage) => {
  const [good, bad] = requests([253, 6], [253, 8]);
  expect(await talk(good!, damage(bad!))).toEqual(['253/7: 8,2', 'closed']);
});
