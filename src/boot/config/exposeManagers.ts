import { ClassUtil } from '../../core/base/ClassUtil';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { NodePoolMgr } from '../../core/pool/NodePoolMgr';
import { TimerMgr } from '../../core/time/TimerMgr';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { UIMgr } from '../../ui/view/UIMgr';

const managers = { MainStateMgr, UIMgr, RedDotMgr, ModuleRegistry, TimerMgr, NodePoolMgr };

/** Of the features, which are built on this. */
const featureManagers = ['BattleSceneMgr', 'GmModule', 'GuideModule', 'EffectPool'];

/** For the console: everything under its class's name. */
export function exposeManagers(expose: (name: string, value: unknown) => void): void {
  expose('ClassUtil', ClassUtil);
  for (const [name, manager] of Object.entries(managers)) expose(name, manager.Ins);
  for (const name of featureManagers) {
    const manager = ClassUtil.getClassByName(name) as { Ins?: object } | undefined;
    if (manager) expose(name, manager.Ins);
  }
}
