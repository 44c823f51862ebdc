import { beforeEach, expect, test, vi } from 'vitest';
import { FunctionOpenMgr } from '../core/open/FunctionOpenMgr';
import { toast } from '../core/open/toast';
import { ConfigTable } from '../core/tables/ConfigTable';
import { FunctionOpenTable } from '../core/tables/FunctionOpenTable';
import { Switch, SwitchKey } from '../data/SwitchKey';
import { platformPort } from '../platform/platformPort';
import { SDKMgr } from '../platform/SDKMgr';
import { EffectTipMgr } from '../ui/common/tips/EffectTipMgr';
import { loginDataPort } from '../ui/state/loginData';
import { RoleMsg } from './RoleMsg';
import './fillPorts';
import { fill } from '../core/tables/testing';
import { noteRequests } from '../net/session/testing';
import { RoleModule } from './RoleModule';
import { RoleModuleEventType as EventType } from './RoleModuleEventType';
import { RoleProxy } from './RoleProxy';
import { RoleSwitch } from './roleSwitches';
import { RoleLevelTable, RoleNameTable, SensitiveWordTable } from './roleTables';
import { receive, roleInfo } from './testing';

let role: RoleModule;
let events: string[];
let requests: unknown[][];

beforeEach(() => {
  fill(RoleLevelTable, [1, 10], [2, 20], [3, 30]);
  fill(FunctionOpenTable, [7, '', '', '', 0, 0, '[0,3]'], [8, '', '', '', 0, 0, '[1,2]']);
  role = RoleModule.Ins;
  role.onLoad();
  RoleProxy.Ins;
  requests = noteRequests(RoleMsg);
  events = [];
  for (const [name, type] of Object.entries(EventType)) role.on(type, () => events.push(name), {});
});

const setSwitches = (switches: Record<string, unknown>) => {
  platformPort.config = () => ({ platformId: 0, channel: '', switches });
};

test.each<[name: string, exp: number, gained: number, level: number, left: number, events: string[]]>([
  ['too little for a new level', 0, 9, 1, 9, ['ExpChanged']],
  ['exactly enough leaves nothing', 4, 6, 2, 0, ['LevelUp', 'ExpChanged']],
  ['one amount lifts several levels', 0, 35, 3, 5, ['LevelUp', 'ExpChanged']],
  ['behind the last level it adds up', 0, 100, 4, 40, ['LevelUp', 'ExpChanged']],
])('experience: %s', (_, exp, gained, level, left, announced) => {
  role.setRoleInfo(roleInfo({ exp }));
  events = [];
  role.addRoleExp(gained);
  expect([role.info!.level, role.info!.exp, events]).toEqual([level, left, announced]);
});

test('a new level opens its functions at once, and so does a new VIP level', () => {
  role.setRoleInfo(roleInfo());
  const open = () => [7, 8].map(fid => FunctionOpenMgr.Ins.checkOpen(fid, false).allow);
  expect(open()).toEqual([false, false]);
  role.addRoleExp(30);
  expect(open()).toEqual([true, false]);
  receive('vipPush', { vipState: { vipLevel: 2 } });
  expect(open()).toEqual([true, true]);
});

test('the server only moves level and experience when the player comes back', () => {
  loginDataPort.role(roleInfo({ level: 2, exp: 5 }), undefined);
  receive('roleInfoPush', { info: roleInfo({ level: 1, exp: 1, frame: '3' }) });
  expect(role.info).toMatchObject({ level: 2, exp: 5, frame: '3' });
  events = [];
  loginDataPort.role(roleInfo({ level: 3, exp: 1 }), undefined);
  expect(role.info).toMatchObject({ level: 3, exp: 1 });
  expect(events).toEqual(['RoleInfoChanged', 'LevelUp', 'ExpChanged']);
});

test('a changed power and a changed name are told, those of the login are not', () => {
  const tip = vi.spyOn(EffectTipMgr, 'showPowerChange');
  const report = vi.spyOn(SDKMgr.Ins, 'reportRole');
  role.setRoleInfo(roleInfo({ power: 100 }));
  expect([tip.mock.calls, report.mock.calls]).toEqual([[], []]);
  role.setRoleInfo(roleInfo({ power: 70 }));
  role.setRoleInfo(roleInfo({ power: 70, name: '逍遥' }));
  expect([tip.mock.calls, report.mock.calls]).toEqual([[[-30, 70]], [['云中客'], ['云中客']]]);
});

test.each([
  ['0', ''],
  [0, ''],
  ['', ''],
  [12, '12'],
])('the frame %j is kept as %j', (frame, kept) => {
  role.setRoleInfo(roleInfo({ frame: '5' }));
  role.setAvatarFrame(frame);
  expect(role.info!.frame).toBe(kept);
});

test('the picture at the host is taken over once a login, though the host names a new address each time', () => {
  fill(ConfigTable, ['defaultAvatar', '["head_1"]', '', 1]);
  setSwitches({ [SwitchKey[RoleSwitch.AvatarSync]!]: true });
  let address = 0;
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation((_, done) => done?.({ data: `http://host/${++address}` }));
  role.onLoginRoleInfo(roleInfo({ avatar: 'head_1' }));
  receive('setAvatar', {});
  receive('roleQuery', { info: roleInfo({ avatar: 'http://host/1' }) });
  expect(requests).toEqual([
    ['setAvatar', { avatar: 'http://host/1' }],
    ['roleQuery', undefined],
  ]);
});

test('a picture that the player has chosen stays', () => {
  fill(ConfigTable, ['defaultAvatar', '["head_1"]', '', 1]);
  setSwitches({ [SwitchKey[RoleSwitch.AvatarSync]!]: true });
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation((_, done) => done?.({ data: 'http://host/1' }));
  role.onLoginRoleInfo(roleInfo({ avatar: 'head_7' }));
  expect(requests).toEqual([]);
});

test.each<[text: string, refusal: string | undefined, checkWords?: boolean, isSwitchedOn?: boolean]>([
  ['  ', '空空的!'],
  ['剑客😀', '检测到特殊字符', false, false],
  ['我是BadWord', '含有敏感字符'],
  ['我是BadWord', undefined, false],
  ['我是BadWord', undefined, true, false],
  ['青云剑客', undefined],
])('the name "%s" is refused with %j', (text, refusal, checkWords = true, isSwitchedOn = true) => {
  fill(SensitiveWordTable, [''], ['badWORD']);
  setSwitches({ [SwitchKey[Switch.SensitiveWords]!]: isSwitchedOn ? 1 : 0 });
  const told = vi.spyOn(toast, 'show').mockReturnValue();
  const onOk = vi.fn();
  role.checkRoleName(text, onOk, checkWords);
  expect([told.mock.calls[0]?.[0], onOk.mock.calls.length]).toEqual([refusal, refusal ? 0 : 1]);
});

test('no switch has two meanings', () => {
  const keys = [...Object.values(Switch), ...Object.values(RoleSwitch)];
  expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
});

test('a random name takes its parts from any rows that have them', () => {
  fill(RoleNameTable, [1, '青云', ''], [2, '', '剑客']);
  expect(role.randomRoleName()).toBe('青云剑客');
  fill(RoleNameTable);
  expect(role.randomRoleName()).toBe('');
});

test('nothing of the player stays after the logout', () => {
  role.onLogin();
  role.setRoleInfo(roleInfo({ exp: 5 }));
  receive('vipPush', {
    vipState: { vipLevel: 3, vipGifts: '{"1":1}', pay: { payValue: 1, payAmount: 60, record: '{"a":1}' } },
  });
  expect(role.vip).toMatchObject({
    vipLevel: 3,
    vipGifts: { 1: 1 },
    pay: { payGrade: 1, totalPaid: 60, record: { a: 1 } },
  });
  role.isBound = true;
  role.playerInfo({ base: roleInfo() as never, heroes: [] }, [0]);
  role.onLogout();
  expect([role.info, role.isBound, role.playerCache.size]).toEqual([undefined, false, 0]);
  expect(role.vip).toMatchObject({ vipLevel: 0, vipGifts: {}, pay: { payGrade: 0, totalPaid: 0, record: {} } });
  role.addRoleExp(5);
});
