import { expect, test, vi } from 'vitest';
import { ActInfo } from '../../../activity/ActInfo';
import { ActModule } from '../../../activity/ActModule';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BTN_ID } from '../BTN_ID';
import { MainBtnRegistry } from '../MainBtnRegistry';
import '../../../activity/purchase/pack/MilestonePackAct';
import './activityButtons';

/** By activity: what the server configures, and what it keeps of the player. */
type Activities = Record<number, { config?: unknown; data?: object }>;

function start(activities: Activities): void {
  const acts = ActModule.Ins;
  vi.spyOn(acts, 'isOpen').mockImplementation(id => id in activities);
  vi.spyOn(acts, 'getData').mockImplementation(id => activities[id]?.data as never);
  vi.spyOn(acts, 'getInfo').mockImplementation(id => {
    if (!activities[id]) return undefined;
    const info = new ActInfo<never>(id);
    info.update({ content: JSON.stringify(activities[id].config ?? []) });
    return info;
  });
}

const now = Math.ceil(Date.now() / 1000);
const deals = [[2, 5, [[7, 1006, 10, []]]]];
const packs = { 7: { goalKind: 2, endDt: now + 5 } };

test.each<[button: keyof typeof BTN_ID, when: string, isShown: boolean, activities: Activities]>([
  ['LIMITED_DEALS', 'a deal is on', true, { 334: { config: deals, data: { packs } } }],
  ['LIMITED_DEALS', 'it is bought', false, { 334: { config: deals, data: { packs, received: [7] } } }],
  [
    'LIMITED_DEALS',
    'it is over',
    false,
    { 334: { config: deals, data: { packs: { 7: { goalKind: 2, endDt: now - 5 } } } } },
  ],
  ['DAILY_DEALS', 'a day is left', true, { 341: { config: [[1], [2]], data: { received: [1] } } }],
  ['DAILY_DEALS', 'all are bought', false, { 341: { config: [[1], [2]], data: { received: [1, 2] } } }],
  ['SIGN_IN7', 'a day is left', true, { 12: { config: [7, [[1], [2]]], data: { tasks: [{ code: 2 }] } } }],
  ['SIGN_IN7', 'the server sent an empty list', false, { 12: { config: [7, [[1]]], data: { tasks: {} } } }],
  ['SIGN_IN7', 'all is claimed', false, { 12: { config: [7, [[1]]], data: { tasks: [{ code: 1, received: true }] } } }],
  ['FESTIVAL_BOX', 'its activity is open', false, { 3016: { data: {} } }],
])('%s when %s: %s', (button, _when, isShown, activities) => {
  vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(now);
  start(activities);
  expect(MainBtnRegistry.btnConfigs[BTN_ID[button]]!.isOpenFunc()).toBe(isShown);
});
