import { BagModule } from '../../../bag/BagModule';
import { ItemData } from '../../../bag/item/ItemData';
import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { CurrencyType } from '../../../core/enums/CurrencyType';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { EntityType } from '../../../data/EntityType';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { askWhenSettled } from '../../../ui/view/askWhenSettled';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { ActExchangePopup, type ExchangeRow } from '../../popups/ActExchangePopup';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { type Exchange, type ExchangeData, type ExchangeOffer, isGift, timesExchanged } from './exchange';

/** From here on the player chooses how often, also in the shop where a tap exchanges once. */
const MANY = 100;

export type ExchangeShopRow = ActRewardRow & ExchangeRow;

export const exchangeOffers = (actId: number): readonly ExchangeOffer[] =>
  listOf(ActModule.Ins.getInfo<readonly ExchangeOffer[]>(actId)?.config);

/**
 * Gifts first, then what the player can have for other things, then what they have had as often as they may. The window
 * sends the exchange:
 *
 *     protected override buildListData() {
 *       return exchangeRows(this.code, exchange => this.actNotifyFirst(exchange));
 *     }
 */
export function exchangeRows(
  actId: number,
  send: (exchange: Exchange) => void,
  offers: readonly ExchangeOffer[] = exchangeOffers(actId),
): ExchangeShopRow[] {
  const data = ActModule.Ins.getData<ExchangeData>(actId);
  if (!data) return [];
  const rows = offers.map(offer => {
    const [id, rewards, ext, limit, title, shownRewards, shownLimit] = offer;
    const key = timesExchanged(offer, data);
    const row = {
      actId,
      id,
      key,
      max: shownLimit || limit,
      rewards: shownRewards?.length ? shownRewards : rewards,
      ext,
    };
    const status = key >= limit ? GoodsState.HASBUY : isGift(offer) ? GoodsState.CANGET : GoodsState.CANBUY;
    const [kind = 0, code = 0, costNum] = ext[0] ?? [];
    const [[thing, thingCode] = [0, 0]] = rewards;
    return {
      ...row,
      status,
      title: isGift(offer) ? '免费礼包' : (title ?? EntityFactory.Ins.createByType(thing, thingCode)?.name),
      ...(status === GoodsState.CANBUY && { costNum, costIcon: EntityFactory.Ins.createByType(kind, code)?.icon }),
      btnFunc: (shown: ExchangeShopRow) => take(shown, send),
    };
  });
  return rows.sort((a, b) => a.status - b.status || a.id - b.id);
}

/** What the player collects for the shop, to show how much they have. Money stands elsewhere. */
export function rareCost(actId: number): { kind: number; code: number } | undefined {
  const [kind, code = 0] = exchangeOffers(actId).at(-1)?.[2][0] ?? [];
  return kind && code !== CurrencyType.Diamond && code !== CurrencyType.Gold ? { kind, code } : undefined;
}

function take(row: ExchangeShopRow, send: (exchange: Exchange) => void): void {
  const { actId = 0, id, ext, max = 0, status } = row;
  const once = () => send({ id, num: 1 });
  if (status === GoodsState.HASBUY) toast.show('已购买');
  else if (!EntityFactory.Ins.checkCost(ext, true)) return;
  else if (status === GoodsState.CANGET) once();
  else if (familyOf(actId) !== EATYE.Act88 || max >= MANY) UIMgr.Ins.open(ActExchangePopup, ViewLayerType.Window, row);
  else if (isDiamonds(ext[0])) askWhenSettled(() => whenConfirmed({ cost: ext, actionText: '兑换？' }, once));
  else once();
}

const familyOf = (actId: number) => ActModule.Ins.getInfo(actId)?.baseId || actId;

const isDiamonds = ([kind, code]: readonly number[] = []) =>
  kind === EntityType.Currency && code === CurrencyType.Diamond;

// ---------------------------------------------------------------- red dots

export const hasGift = (actId: number): boolean => {
  const data = ActModule.Ins.getData<ExchangeData>(actId);
  return exchangeOffers(actId).some(offer => isGift(offer) && timesExchanged(offer, data) < offer[3]);
};

/** The player could have one of them now. */
export const canExchange = (actId: number, offers = exchangeOffers(actId)): boolean => {
  const data = ActModule.Ins.getData<ExchangeData>(actId);
  return offers.some(offer => timesExchanged(offer, data) < offer[3] && ownsEnough(offer[2][0]));
};

const ownsEnough = ([kind, code, num]: Thing = [0, 0, 0]) =>
  (EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0) >= num;

/** Looks that the player has already aren't worth a dot. */
export function isWanted([, [reward]]: ExchangeOffer): boolean {
  const thing = reward && EntityFactory.Ins.createByType(reward[0], reward[1]);
  return !(thing instanceof ItemData && BagModule.Ins.isSkinOwned(thing));
}
