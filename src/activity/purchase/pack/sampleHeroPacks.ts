import { TimeMgr } from '../../../core/time/TimeMgr';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { type HeroPackData, HeroPackKind, type OfferedPack } from './heroPacks';
import { heroPacks } from './samplePacks';

/** One for a hero and two for new levels. */
export function sampleHeroPacks(actId: number): ActArgs {
  samplePrices();
  const now = TimeMgr.Ins.serverTime();
  const packs: OfferedPack[] = [
    { code: 1, uuid: 1, beginDt: now - 3000, packKind: HeroPackKind.Hero, packValue: 41040409 },
    { code: 2, uuid: 2, beginDt: now - 2000, packKind: HeroPackKind.Level, packValue: 30 },
    { code: 2, uuid: 3, beginDt: now - 1000, packKind: HeroPackKind.Level, packValue: 40 },
  ];
  return sampleAct(actId, heroPacks, { packList: JSON.stringify(packs) } satisfies HeroPackData);
}
