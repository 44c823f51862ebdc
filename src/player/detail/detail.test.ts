import { beforeEach, expect, test, vi } from 'vitest';
import { fill } from '../../core/tables/testing';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { noteRequests } from '../../net/session/testing';
import { platformPort } from '../../platform/platformPort';
import { EffectTipMgr } from '../../ui/common/tips/EffectTipMgr';
import { openView, startUI, troublesOf } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { HeadFrameTable } from '../frame/HeadFrameTable';
import { RoleModule } from '../RoleModule';
import { RoleMsg } from '../RoleMsg';
import { RoleProxy } from '../RoleProxy';
import { receive, roleInfo } from '../testing';
import { RoleDetailView } from './RoleDetailView';
import prefab from './RoleDetailView.prefab';

registerPrefabs({ './RoleDetailView.prefab.ts': { default: prefab } });

let requests: unknown[][];

beforeEach(() => {
  startUI();
  fill(HeadFrameTable);
  RoleProxy.Ins;
  requests = noteRequests(RoleMsg);
  vi.spyOn(EffectTipMgr, 'showPowerChange').mockReturnValue();
  RoleModule.Ins.setRoleInfo(roleInfo({ power: 123456 }));
});

const read = (view: RoleDetailView, ...names: string[]) => names.map(name => view.c(name, GameLabel).string);

test('it shows the role, and follows it', () => {
  const view = openView(RoleDetailView);
  const names = ['lb_name', 'lb_power', 'lb_guild', 'lb_stage'];
  expect(read(view, ...names)).toEqual(['云中客', '12.34万', '未加入门派', '0关']);
  receive('roleInfoPush', { info: roleInfo({ name: '逍遥', power: 5 }) });
  expect(read(view, ...names)).toEqual(['逍遥', '5', '未加入门派', '0关']);
});

test("a servant sees the master, unless the answer is somebody else's", () => {
  const view = openView(RoleDetailView);
  const [, , args] = requests[0]! as [string, object, unknown[]];
  const answer = { relation: 2, player: { base: { roleId: 5, name: '主上' } }, gives: [{ num: 70 }] };
  const master = () => view.g('master').active && read(view, 'lb_master', 'lb_yield');
  receive('relationQuery', answer, [100001, 'another view']);
  expect([master(), view.g('lb_noMaster').active]).toEqual([false, true]);
  receive('relationQuery', answer, args);
  expect([master(), view.g('lb_noMaster').active]).toEqual([['主上', '70'], false]);
  tap(view.g('btn_servant'));
  clock.advance(1);
  expect(UIMgr.Ins.isOpen(RoleDetailView)).toBe(false);
});

test.each<[switches: Record<string, unknown>, shown: string]>([
  [{}, 'btn_redeem,btn_notice'],
  [{ Switch10023: 1, Switch40013: 0 }, ''],
  [{ TouTiao: 1, Switch10023: 1 }, 'btn_notice,btn_collect'],
])('with the switches %j it also offers "%s"', (switches, shown) => {
  platformPort.config = () => ({ platformId: 0, channel: '', switches });
  const view = openView(RoleDetailView);
  const optional = ['btn_redeem', 'btn_phone', 'btn_notice', 'btn_kefu', 'btn_logout', 'btn_collect', 'btn_wx'];
  expect(optional.filter(name => view.g(name).active).join()).toBe(shown);
});

test('it opens and closes without leaving anything', () => {
  expect(troublesOf('RoleDetailView')).toEqual([]);
});
