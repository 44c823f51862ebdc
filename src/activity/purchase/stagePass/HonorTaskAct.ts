import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type HonorTaskConfig, type HonorTaskData, honorTaskRows } from './honorTasks';

/** The tasks beside the honour pass. */
@ActDecorator(EATYE.Act306)
export class HonorTaskAct extends ActHandler {
  override viewName = 'ActHonorPassView';
  override hooks: ActHooks<HonorTaskData> = {
    redDotCheck: () => this.rows.some(({ status }) => status === GoodsState.CANGET),
  };

  get rows() {
    const config = ActModule.Ins.getInfo<HonorTaskConfig>(this.code)?.config;
    const data = ActModule.Ins.getData<HonorTaskData>(this.code);
    return config && data ? honorTaskRows(config, data) : [];
  }

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(RedDotKey.HonorPass, activityDotKey(id));
  }
}
