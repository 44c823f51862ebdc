import { expect, test, vi } from 'vitest';
import { playInWorld } from '../world/game/server/testing';
import { tableNames, tableText } from '../world/tables/packTables';
import { AgentMgr } from './boot/login/AgentMgr';
import type { InitDataR } from './boot/session/SystemMsg';
import { SystemProxy } from './boot/session/SystemProxy';
import { ModuleRegistry } from './core/base/ModuleRegistry';
import { tableByName } from './core/tables/defineTable';
import { Prefab } from './engine/assets/Prefab';
import { Component } from './engine/Component';
import { clock } from './engine/headless/drivers';
import type { PrefabNode } from './engine/prefab';
import { nameOfClass, registeredClasses } from './engine/registry';
import './features';
import { modules } from './registered';
import { applyRoleData } from './ui/state/loginData';
import { MainStateMgr } from './ui/state/MainStateMgr';
import { startUI, troublesOf, viewNames } from './ui/view/testing';

/** The player is in the game, with the world's tables and what the world gives to everybody. */
function enterGame(): void {
  for (const name of tableNames()) tableByName(name)?.parse(tableText(name));
  startUI();
  playInWorld();
  vi.spyOn(AgentMgr.Ins, 'connectGameServer').mockReturnValue(); // it would need a network
  ModuleRegistry.Ins.init();
  const onData = (data: InitDataR) => {
    applyRoleData(data);
    ModuleRegistry.Ins.loginAll();
    MainStateMgr.Ins.applyLoginSnapshot(data);
  };
  SystemProxy.Ins.requestInitData({}, [onData]);
  clock.advance(2);
}

test.each(viewNames(modules))('%s opens, hides and closes again and again, and leaves nothing behind', name => {
  enterGame();
  expect(startUI().isOpen('HangupView')).toBe(true);
  expect(troublesOf(name)).toEqual([]);
});

test('every class is registered under its own name', () => {
  const exported = new Set(Object.values(modules).flatMap(module => Object.values(module)));
  const classes = [...registeredClasses()].filter(([, cls]) => exported.has(cls));
  expect(classes.filter(([name, cls]) => cls.name !== name)).toEqual([]);
});

test('every component can be asked for by name, bases of others excepted', () => {
  const classes = Object.values(modules)
    .flatMap(module => Object.values(module))
    .filter(value => typeof value === 'function' && value.prototype instanceof Component);
  const isBase = (cls: object) => classes.some(other => Object.getPrototypeOf(other) === cls);
  expect(classes.filter(cls => !nameOfClass(cls) && !isBase(cls))).toEqual([]);
});

test.each(Object.entries(modules).filter(([file]) => file.endsWith('.prefab.ts')))('%s can be built', (_, module) => {
  const { default: data } = module as { default: PrefabNode };
  expect(new Prefab(data).build().name).toBe(data.name);
});
