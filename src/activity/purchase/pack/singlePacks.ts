import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { ActModule } from '../../ActModule';
import type { Pack } from './PackAct';

/** They are sold one after the other, in their order. */
export type ChainPack = readonly [code: number, goodsId: number, rewards: readonly Thing[]];

export interface ChainPackData {
  /** What the player has bought. */
  received?: readonly { code: number }[];
}

/** The configuration has only one. */
export type ValuePack = readonly [goodsId: number, code: number, rewards: readonly Thing[]];

export interface ValuePackData {
  /** Until when it is there. */
  giftL?: readonly { dt: number }[];
  received?: readonly number[];
}

/** Those that are left; they go with the activity. */
export function chainPacksOf(id: number): Pack[] {
  const info = ActModule.Ins.getInfo<readonly ChainPack[]>(id);
  const bought = listOf(ActModule.Ins.getData<ChainPackData>(id)?.received).map(({ code }) => code);
  return listOf(info?.config)
    .filter(([code]) => !bought.includes(code))
    .map(([code, goodsId, rewards]) => ({ code, goodsId, rewards, end: info!.endDt }));
}

export function valuePacksOf(id: number): Pack[] {
  const [pack] = listOf(ActModule.Ins.getInfo<readonly ValuePack[]>(id)?.config);
  const { giftL, received } = ActModule.Ins.getData<ValuePackData>(id) ?? {};
  const [gift] = listOf(giftL);
  if (!pack || !gift || listOf(received).length >= giftL!.length) return [];
  const [goodsId, code, rewards] = pack;
  return [{ code, goodsId, rewards, end: gift.dt }];
}
