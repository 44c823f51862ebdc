import { ResMgr } from '../../../core/res/ResMgr';
import { SkillTable } from '../../../data/tables/SkillTable';
import { timelineOf } from '../../../ui/clips/skillEffects';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { VoAssetLoader } from '../../clips/VoAssetLoader';

/** What the units' skills show, ahead of its first use. */
export function loadEffects(units: readonly BattleUnitInfo[]): void {
  const paths = units.flatMap(({ skills, modelId }) =>
    skills.flatMap(id => {
      const row = SkillTable.get(id);
      return row ? VoAssetLoader.Ins.getChildren(timelineOf(row, modelId)).toArray() : [];
    }),
  );
  if (paths.length) ResMgr.resInstance.preload([...new Set(paths)]);
}
