import { ResPath } from '../../core/res/ResPath';
import type { BattleType } from '../../data/BattleType';
import type { BattleRecord } from '../BattleRecord';
import { BattleModule } from './BattleModule';
import { BattleSceneMgr } from './BattleSceneMgr';
import { sampleBattle } from './sampleBattle';

/**
 * For previews of windows that show a mode's battles, on the field with that name: one that never ends. Nothing where the
 * player's own go on.
 */
export function sampleField(battleType: BattleType, field: string): BattleRecord | undefined {
  if (BattleModule.Ins.getBattleConfig(battleType)) return undefined;
  const onEnd = (uuid: string) => {
    BattleSceneMgr.Ins.replayBattle(uuid);
    return true;
  };
  BattleModule.Ins.setBattleConfig(battleType, { ctrlArg: ResPath.prefabPath(field), onEnd });
  BattleModule.Ins.addBattle(sampleBattle({ battleType }));
  const record = BattleModule.Ins.getBattle('sample')!;
  BattleSceneMgr.Ins.getScene(battleType).addBattle(record.uuid);
  return record;
}
