import { EATYE } from '../../data/EATYE';
import { GoodsState } from '../../data/GoodsState';
import { activityDotKey, RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../ActHandler';
import { ActDecorator } from '../ActRegistry';
import { liveRows } from './liveRows';

/** Its tasks stand under a tab of the live streams. */
@ActDecorator(EATYE.Act339)
export class LiveTaskAct extends ActHandler {
  override hooks = { redDotCheck: () => liveRows().some(({ status }) => status === GoodsState.CANGET) };

  override onBindRedDot(id: number): void {
    RedDotMgr.Ins.addDotChildren(RedDotKey.LiveStreamActive, activityDotKey(id));
  }
}
