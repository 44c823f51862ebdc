import { expect, test, vi } from 'vitest';
import { ActInfo } from '../../../activity/ActInfo';
import { ActModule } from '../../../activity/ActModule';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { Switch, SwitchKey } from '../../../data/SwitchKey';
import { platformPort } from '../../../platform/platformPort';
import { RoleModule } from '../../../player/RoleModule';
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
const privilege = { config: [[1, 100, [], 3]], data: { amount: 100 } };
const phoneBind = [Switch.PhoneBind];

test.each<[button: keyof typeof BTN_ID, when: string, isShown: boolean, activities: Activities, on?: SwitchKey[]]>([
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
  ['EXCLUSIVE_ACT', 'the player has paid enough', true, { 21: privilege }, phoneBind],
  ['EXCLUSIVE_ACT', 'they have paid too little', false, { 21: { ...privilege, data: { amount: 99 } } }, phoneBind],
  ['EXCLUSIVE_ACT', 'phones are not bound here', false, { 21: privilege }],
  ['EXCLUSIVE_ACT', 'the host decides', false, { 21: privilege }, [Switch.PhoneBind, Switch.RoleDataReport]],
  ['FESTIVAL_BOX', 'its activity is open', false, { 3016: { data: {} } }],
])('%s when %s: %s', (button, _when, isShown, activities, on = []) => {
  vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(now);
  const switches = Object.fromEntries(on.map(key => [SwitchKey[key], 1]));
  platformPort.config = () => ({ platformId: 0, channel: '', switches });
  RoleModule.Ins.vip.pay.payGrade = 3;
  start(activities);
  expect(MainBtnRegistry.btnConfigs[BTN_ID[button]]!.isOpenFunc()).toBe(isShown);
});
