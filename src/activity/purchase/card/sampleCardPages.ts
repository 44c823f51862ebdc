import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { DayCardConfig, DayCardData, PrivilegeCardData } from './cards';
import { dailyGift, monthCard, privilegeCard, weekCard } from './sampleCards';

/** It was bought an hour ago. */
export function sampleDayCard(actId: number, config: DayCardConfig, isBought = true): ActArgs {
  samplePrices();
  const buyDt = isBought ? TimeMgr.Ins.serverTime() - 3600 : undefined;
  return sampleAct(actId, config, { buyDt } satisfies DayCardData);
}

export function sampleWelfareCards(): ActArgs {
  sampleDayCard(EATYE.Act9, monthCard);
  sampleDayCard(EATYE.Act1009, weekCard, false);
  sampleAct(EATYE.Act1092, dailyGift, { isGift: true } satisfies PrivilegeCardData);
  return sampleAct(EATYE.Act92, privilegeCard, {} satisfies PrivilegeCardData);
}
