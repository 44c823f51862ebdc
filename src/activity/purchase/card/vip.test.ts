import { expect, test } from 'vitest';
import { PlayerRole } from '../../../../world/game/player/role';
import { newcomer } from '../../../../world/states/newcomer';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { RoleModule } from '../../../player/RoleModule';
import { RoleModuleEventType } from '../../../player/RoleModuleEventType';
import { enterGame } from '../../../testing';
import { openActPage } from '../../hall/testing';
import type { ActVipView } from './ActVipView';

test('the VIP page begins with a gift that is left, and stays where the player has tapped', () => {
  enterGame(player => {
    newcomer(player);
    Object.assign(player.get(PlayerRole).vip, { vipLevel: 2, exp: 400, vipGifts: '{"0":1,"1":1}' });
  });
  const page = openActPage<ActVipView>(EATYE.Act94);
  clock.advance(1);
  const chosen = () => [page.page.data.level, page.scl_vip.items.find(({ selected }) => selected)!.level];
  expect([page.scl_vip.items.map(({ level }) => level), chosen()]).toEqual([
    [0, 1, 2, 3, 4, 5],
    [2, 2],
  ]);
  tap(page.scl_vip.getCellComponent(4)!.node);
  clock.advance(1);
  RoleModule.Ins.vip.vipLevel = 3;
  RoleModule.Ins.emit(RoleModuleEventType.VipChanged);
  expect([chosen(), page.lb_1.string.slice(0, 7)]).toEqual([[4, 4], '升级到VIP4']);
});
