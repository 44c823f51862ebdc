import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { PassData } from './passes';
import { samplePassStages } from './samplePassStages';

/** In its second week, with levels to claim. */
export function samplePass(actId: number, unlockedFlag = false): ActArgs {
  samplePrices();
  const beginDt = TimeMgr.Ins.serverTime() - 8 * DAY;
  const received = [1, 2].map(level => ({ level, freeClaimed: true }));
  const data: PassData = { stage: 1, level: 4, exp: 35, received, unlockedFlag, unlockGoodsId: 1068, beginDt };
  return sampleAct(actId, samplePassStages, data);
}
