import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { RoleModule } from '../../../player/RoleModule';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { type LevelData, type LevelReward, levelState } from './levelRewards';

@ActDecorator(EATYE.Act4)
export class LevelRewardAct extends ActHandler {
  override viewName = 'ActLevelRewardView';
  override readonly dotFollows = 'level';
  override hooks = { redDotCheck: (id: number) => levelRows(id).some(row => row.status === GoodsState.CANGET) };
}

/** What can be claimed comes first, what was claimed last. */
export function levelRows(id: number): ActRewardRow[] {
  const own = RoleModule.Ins.info?.level ?? 0;
  const data = ActModule.Ins.getData<LevelData>(id);
  const rows = listOf(ActModule.Ins.getInfo<readonly LevelReward[]>(id)?.config).map(reward => {
    const [level, rewards] = reward;
    const title = `等级达到${level}级`;
    return { actId: id, id: level, title, key: own, max: level, rewards, status: levelState(reward, own, data) };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}
