import { expect, test } from 'vitest';
import { writeRequest } from './frames';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

test('a request without a message is its signed header', () => {
  const frame = writeRequest({ module: 2, cmd: 7, sid: 1 });
  const random = hex(frame.subarray(6, 8));
  const tag = Buffer.from('6f94c2090413717d139b4b59f41ad362').toString('hex');
  expect(hex(frame)).toBe(`0027000901${'02'}${random}20${tag}`);
});

test('a body goes backwards, and the command is checked with the last digit of the module', () => {
  const body = Uint8Array.of(1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  const frame = writeRequest({ module: 13, cmd: 5, sid: 254, body });
  expect(hex(frame.subarray(0, 6))).toBe('00310008fe0d');
  expect([...frame.subarray(41)]).toEqual([10, 9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect(body[0]).toBe(1);
});
