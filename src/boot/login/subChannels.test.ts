/*
 * Runs applySubChannel against switches built for each case and checks both things it may change:
 * the player's sub-channel and the host's switches.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Base64 } from '../../core/text/Base64';
import { HostConfig } from '../config/HostConfig';
import { applySubChannel } from './subChannels';
import '../../platform/fillPorts';

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}));

const coded = (record: object) => Base64.encode(JSON.stringify(record));
const channels = coded({ c1: 'sub1' });

// In the third case c1 leads to sub1, and the entry of sub1 then raises OpenGM to 1. Unreadable
// tables count as empty, so sub0 and 0 stay.
test.each<[name: string, cch_id: string, more: Record<string, string>, expected: [string, unknown]]>([
  ['names its own', 'c1', { Switch10039: channels }, ['sub1', 0]],
  ['is another one', 'c2', { Switch10039: channels }, ['sub0', 0]],
  [
    'has switches of its own',
    'c1',
    { Switch10039: channels, Switch10038: coded({ sub1: { OpenGM: 1 } }) },
    ['sub1', 1],
  ],
  ['stands in a broken table', 'c1', { Switch10039: 'eyJ', Switch10038: 'x?' }, ['sub0', 0]],
])('the sub-channel of a host channel that %s', (_, cch_id, more, expected) => {
  HostConfig.Ins.switches = { OpenGM: 0, ...more };
  const player = { cch_id, subChannel: 'sub0' };
  applySubChannel(player);
  expect([player.subChannel, HostConfig.Ins.switches['OpenGM']]).toEqual(expected);
});
