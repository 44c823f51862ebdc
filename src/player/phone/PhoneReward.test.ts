/*
 * Runs the phone reward through RoleModule against a faked account centre. The fake looks answers
 * up in `centre` by action and step and notes the pages in `asked`, while `requests` holds what
 * goes to the game server. The tests follow the way from thresholds to report, the repeated
 * questions, and what the login finds out about a phone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { clock } from '../../engine/headless/drivers';
import { noteRequests } from '../../net/session/testing';
import { HostType } from '../../net/web/HostType';
import { WebApi } from '../../net/web/WebApi';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { startUI } from '../../ui/view/testing';
import { RoleModule } from '../RoleModule';
import { RoleMsg } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { receive, roleInfo } from '../testing';

/** By page and step. What is missing fails. */
let centre: Record<string, object>;
let switches: Record<string, unknown>;
let asked: string[];
let requests: unknown[][];
let role: RoleModule;

beforeEach(() => {
  startUI(); // for the game's clock
  centre = { phoneReward1: { data: { payT: '60', cond6: '3' } }, phoneReward2: { ret: 'success' } };
  asked = [];
  // Answers before `get` returns, so the tests can check the outcome right after the call. Action
  // and step are joined to a key: phoneReward with step 1 is looked up as phoneReward1, and
  // phoneState has no step.
  vi.spyOn(WebApi, 'get').mockImplementation((host, params, done) => {
    const page = `${params.getByKey('action')}${params.getByKey('step') ?? ''}`;
    asked.push(`${HostType[host]} ${page}`);
    const answer = centre[page];
    done?.(answer ? undefined : new Error('unreachable'), answer && JSON.stringify(answer));
  });
  // A service contact is set for all tests, since without one a change of isBound doesn't poll.
  // `switches` is read at each call, so a test can still replace it.
  platformPort.config = () => ({
    platformId: 0,
    channel: '',
    switches: { [SwitchKey[Switch.ServiceContact]!]: '800123', ...switches },
  });
  switches = {};
  role = RoleModule.Ins;
  RoleProxy.Ins;
  requests = noteRequests(RoleMsg);
  role.setRoleInfo(roleInfo());
});

const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.RoleConditionReward);

test('whoever has reached the thresholds may bind a phone, and then the reward is asked for', () => {
  role.onLogin();
  // With both bind switches off, the login asks nothing. This assignment is what sets off the
  // first poll.
  role.isBound = false;
  expect(asked).toEqual(['Report phoneReward1']);
  // One short of the threshold of 60 for stat2, so the centre isn't even asked to confirm.
  receive('conditionStats', { stat2: 59, stat6: 3 });
  expect([role.conditionMet, asked.length, hasDot()]).toEqual([false, 1, false]);
  receive('conditionStats', { stat2: 60, stat6: 3 });
  expect([role.conditionMet, asked.length, hasDot()]).toEqual([true, 2, true]);
  // Drops what was sent so far, such as the pay threshold that goes to the server as soon as the
  // centre has named it.
  requests.length = 0;
  role.conditionTag = '13800000000';
  role.isBound = true;
  expect(hasDot()).toBe(false);
  const stats = { stat1: 0, stat2: 60, stat3: 0, stat4: 0, stat5: 0, stat6: 3 };
  expect(requests).toMatchObject([['conditionReport', { ...stats, stat11: 0, boundPhone: '13800000000' }]]);
});

test('an account with a phone has no reward left, and asks no more', () => {
  role.onLogin();
  role.conditionMet = true;
  expect(role.conditionMet).toBe(true);
  // The stored flag stays true, but a phone in the role's info is enough to make conditionMet
  // false and to end the questions.
  receive('roleInfoPush', { info: roleInfo({ boundPhone: '138' }) });
  clock.advance(700);
  expect([role.conditionMet, asked.length]).toEqual([false, 1]);
});

test('a centre that does not answer is asked again after a while', () => {
  centre = {};
  role.isBound = false;
  // Two turns of the 300-second timer fit in here, and one of them asks again. After the logout
  // the timer is gone, so the next 1000 seconds add nothing.
  clock.advance(700);
  expect(asked).toHaveLength(2);
  role.onLogout();
  clock.advance(1000);
  expect(asked).toHaveLength(2);
});

test.each<[string, object | undefined, boolean]>([
  ['bound', { code: 200, data: { bind: 1 } }, true],
  ['not bound', { code: 200, data: { bind: 0 } }, false],
  ['refused', { code: 500, data: { bind: 1 } }, false],
  ['without an answer', undefined, false],
])('at the login the centre knows whether the account has a phone: %s', (_, answer, isBound) => {
  switches = { [SwitchKey[Switch.BindPhoneCenter]!]: 1 };
  if (answer) centre['phoneState'] = answer;
  role.onLogin();
  expect([asked[0], role.isBound]).toEqual(['Center phoneState', isBound]);
});

test("an answer for the last player doesn't count for the next", () => {
  switches = { [SwitchKey[Switch.PhoneBind]!]: true };
  // Does nothing until the host is asked; then it holds the callback, so that the test can answer
  // after the player has changed.
  let answer = (_: { data: boolean }) => {};
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation((_, done) => {
    answer = done!;
  });
  role.onLogin();
  role.onLogout();
  role.setRoleInfo(roleInfo({ roleId: 100002 }));
  answer({ data: true });
  expect(role.isBound).toBe(false);
});
