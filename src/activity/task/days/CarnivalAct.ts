import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey, RedDotKey } from '../../../data/RedDotKey';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type CarnivalConfig, type CarnivalData, isDayDue, scoreState } from './carnival';
import { actDay } from './TaskDayActs';

const keyOf = (id: number) => `seenCarnival${id}`;

/** Its dot also shines each day until the player has looked at it. */
@ActDecorator(EATYE.Act407)
export class CarnivalAct extends ActHandler {
  override viewName = 'ActCarnivalView';
  override hooks = {
    redDotCheck(id: number): boolean {
      const config = ActModule.Ins.getInfo<CarnivalConfig>(id)?.config;
      const data = ActModule.Ins.getData<CarnivalData>(id);
      if (!config || !data) return false;
      if (!UserCacheMgr.Ins.getDaily(keyOf(id))) return true;
      const isScoreDue = config.scoreRewards.some(row => scoreState(row, data) === GoodsState.CANGET);
      const days = Array.from({ length: actDay(id) }, (_, i) => i + 1);
      return isScoreDue || days.some(day => isDayDue(config, data, day));
    },
  };

  override onBindRedDot(id: number): void {
    const { ActGroupB, ActGroupC } = RedDotKey;
    RedDotMgr.Ins.addDotChildren(id === EATYE.Act407 ? ActGroupB : ActGroupC, activityDotKey(id));
  }
}

export function noteCarnivalSeen(id: number): void {
  if (UserCacheMgr.Ins.getDaily(keyOf(id))) return;
  UserCacheMgr.Ins.setDaily(keyOf(id), 1);
  ActModule.Ins.refreshDot(id);
}
