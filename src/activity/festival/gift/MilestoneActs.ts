import { listOf } from '../../../core/base/readJson';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ActHandler } from '../../ActHandler';
import { ActHelpTable } from '../../ActHelpTable';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type BlessingConfig, type BlessingData, isBlessingClaimed } from './blessing';
import { isJarClaimed, type JarConfig, type JarData } from './jar';
import { milestoneState } from './milestones';

@ActDecorator(EATYE.Act375)
export class BlessingAct extends ActHandler {
  override viewName = 'ActBlessingView';
  override readonly dotFollows = 'items';
  override hooks = {
    redDotCheck(id: number) {
      const [cost, milestones] = ActModule.Ins.getInfo<BlessingConfig>(id)?.config ?? [];
      const data = ActModule.Ins.getData<BlessingData>(id);
      if (!cost || !data) return false;
      const isDue = listOf(milestones).some(
        row => milestoneState(row, data.score ?? 0, own => isBlessingClaimed(own, data)) === GoodsState.CANGET,
      );
      return isDue || EntityFactory.Ins.checkCost(cost, false);
    },
  };
}

/** `ActHelpTable` names the activity that fills the jar. */
@ActDecorator(EATYE.Act377)
export class JarAct extends ActHandler {
  override viewName = 'ActJarScoreView';
  override hooks = {
    redDotCheck(id: number) {
      const data = ActModule.Ins.getData<JarData>(ActHelpTable.get(id)?.linkAct ?? 0);
      const [milestones] = ActModule.Ins.getInfo<JarConfig>(id)?.config ?? [];
      if (!data) return false;
      return listOf(milestones).some(
        row => milestoneState(row, data.jarScore ?? 0, own => isJarClaimed(own, data)) === GoodsState.CANGET,
      );
    },
  };
}
