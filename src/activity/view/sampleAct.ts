import { TimeMgr } from '../../core/time/TimeMgr';
import { ActModule } from '../ActModule';
import type { ActArgs } from './ActWindow';

/** For `sampleArgs`: the activity is there, configured like this, and the player has got so far. */
export function sampleAct(actId: number, config: unknown, data: object): ActArgs {
  const endDt = TimeMgr.Ins.serverTime() + 3 * 86400;
  ActModule.Ins.setInfo(actId, { content: JSON.stringify(config), endDt });
  ActModule.Ins.setData(actId, data);
  return { actId };
}
