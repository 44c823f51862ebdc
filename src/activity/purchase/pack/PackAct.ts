import type { Thing } from '../../../bag/item/ItemTable';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { Switch } from '../../../data/SwitchKey';
import { SDKMgr } from '../../../platform/SDKMgr';
import { ActHandler, type ActHooks } from '../../ActHandler';
import { ActRegistry } from '../../ActRegistry';

/** It is on offer until its own time. */
export interface Pack {
  /** As the server knows it. */
  code: number | string;
  /** What it costs, see `PayGoodsModule`. */
  goodsId: number;
  rewards: readonly Thing[];
  /** Server seconds. */
  end: number;
}

/** It is open while there is something to buy, and the countdown is that of the pack that goes first. */
export const packHooks = {
  isOpen: (id: number) => livePacks(id).length > 0,
  endTime: firstEnd,
};

/** The same for packs that aren't even shown while nobody can pay. */
export const paidPackHooks = {
  ...packHooks,
  isOpen: (id: number) => !SDKMgr.Ins.getSwitch<unknown>(Switch.PayClose, 0) && packHooks.isOpen(id),
};

/** Packs that come one by one, and go when they are bought or their time is over. */
export abstract class PackAct<P extends Pack = Pack> extends ActHandler {
  /** Those that the player has not bought, in the order of their pages. Their time may be over. */
  abstract packsOf(id: number): readonly P[];

  override hooks: ActHooks = packHooks;
}

/** What the player can buy now. */
export function livePacks<P extends Pack = Pack>(id: number): P[] {
  const now = TimeMgr.Ins.serverTime();
  return (ActRegistry.Ins.getActConfig(id) as PackAct<P>).packsOf(id).filter(({ end }) => end > now);
}

/** When the first of them goes, or 0. */
function firstEnd(id: number): number {
  const packs = livePacks(id);
  return packs.length ? Math.min(...packs.map(({ end }) => end)) : 0;
}
