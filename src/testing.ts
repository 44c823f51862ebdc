import { vi } from 'vitest';
import type { Player } from '../world/game/server/Player';
import { playInWorld } from '../world/game/server/testing';
import { tableNames, tableText } from '../world/tables/packTables';
import { AgentMgr } from './boot/login/AgentMgr';
import type { InitDataR } from './boot/session/SystemMsg';
import { SystemProxy } from './boot/session/SystemProxy';
import { ModuleRegistry } from './core/base/ModuleRegistry';
import { tableByName } from './core/tables/defineTable';
import { clock } from './engine/headless/drivers';
import { applyRoleData } from './ui/state/loginData';
import { MainStateMgr } from './ui/state/MainStateMgr';
import { startUI } from './ui/view/testing';
import './features';
import './registered';
import '../world/game/services';

/**
 * The player is on the home screen, with the world's tables and what the world gives to everybody. Gives what the
 * world knows of them: `enterGame().get(Bag).add(30000002, 5)`
 */
export function enterGame(): Player {
  for (const name of tableNames()) tableByName(name)?.parse(tableText(name));
  startUI();
  const player = playInWorld();
  vi.spyOn(AgentMgr.Ins, 'connectGameServer').mockReturnValue(); // it would need a network
  ModuleRegistry.Ins.init();
  const onData = (data: InitDataR) => {
    applyRoleData(data);
    ModuleRegistry.Ins.loginAll();
    MainStateMgr.Ins.applyLoginSnapshot(data);
  };
  SystemProxy.Ins.requestInitData({}, [onData]);
  clock.advance(2);
  return player;
}
