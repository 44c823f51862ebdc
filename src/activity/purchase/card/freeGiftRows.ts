import { listOf } from '../../../core/base/readJson';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { GoodsState } from '../../../data/GoodsState';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { whenConfirmed } from '../../../ui/common/dialog/whenConfirmed';
import { ActModule } from '../../ActModule';
import { buy } from '../../buy';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import type { DailyGift, FreeGiftClaim, FreeGiftConfig, FreeGiftData } from './freeGifts';

const UNNAMED = '未配置';
const SPECIAL = { bg: ResPath.commonPath('row_gold'), lb_tip: '超值推荐' };

/** What is sold. The special gift goes when others are free because of it. */
export function freeGiftRows(actId: number, claim?: (claim: FreeGiftClaim) => void): ActRewardRow[] {
  const { gifts, specialId, freeIds, taken, freeDays } = freeGiftsOf(actId);
  const special = gifts.find(({ g_id }) => g_id === specialId);
  const sold = gifts.filter(({ s_id, g_id }) => s_id && !(freeDays > 0 && g_id === specialId));

  const rows = sold.map((gift): ActRewardRow & { id: number } => {
    const { g_id: id, s_id: goodsId = 0, rewards } = gift;
    const isSpecial = id === specialId;
    const isTaken = taken.includes(id);
    const title = gift.name || UNNAMED;
    const row = { actId, id, title, key: isTaken ? 1 : 0, max: 1, rewards, ...(isSpecial && SPECIAL) };
    if (isTaken) {
      if (isSpecial) return { ...row, status: GoodsState.HASBUY };
      return { ...row, status: GoodsState.RECEIVED, btnFunc: () => toast.show('已领取') };
    }
    const isFree = freeIds.includes(id);
    if (isFree && freeDays > 0) return { ...row, status: GoodsState.CANGET, btnFunc: () => claim?.({ giftId: id }) };
    const btnFunc = () => {
      if (isFree && special) whenConfirmed({ message: questionOf(title, special) }, () => buyGift(actId, gift));
      else buyGift(actId, gift);
    };
    return { ...row, status: GoodsState.CANBUY, btnText: priceOf(goodsId), btnFunc };
  });
  return rows.sort(
    (a, b) => Number(b.id === specialId) - Number(a.id === specialId) || a.status - b.status || a.id - b.id,
  );
}

/** Of the special gift: today counts until all is taken. */
export function freeDaysLeft(actId: number): number {
  const { gifts, specialId, taken, freeDays } = freeGiftsOf(actId);
  const isOpen = gifts.some(({ s_id, g_id }) => s_id && g_id !== specialId && !taken.includes(g_id));
  return isOpen ? freeDays : freeDays - 1;
}

/** The one that everybody can claim now. */
export function dueFreeGift(actId: number): DailyGift | undefined {
  const { gifts, taken } = freeGiftsOf(actId);
  const gift = gifts.findLast(({ s_id }) => !s_id);
  return gift && !taken.includes(gift.g_id) ? gift : undefined;
}

function freeGiftsOf(actId: number) {
  const config = ActModule.Ins.getInfo<FreeGiftConfig>(actId)?.config;
  const data = ActModule.Ins.getData<FreeGiftData>(actId);
  const { specialId = 0, freeIds } = config?.t_const ?? {};
  return {
    gifts: listOf(data && config?.t_gifts),
    specialId,
    freeIds: listOf(freeIds),
    taken: listOf(data?.giftMap),
    freeDays: data?.freeDays ?? 0,
  };
}

/** Until the list has come, nobody knows what is missing in it. */
const priceOf = (goodsId: number) =>
  PayGoodsModule.Ins.priceText(goodsId) || (PayGoodsModule.Ins.goodsList.length ? 'error' : '购买');

const questionOf = (title: string, special: DailyGift) =>
  `您当前正在购买"${title}", 购买"${special.name || UNNAMED}"可以连续7天免费领取该礼包，是否继续？`;

function buyGift(actId: number, { g_id: code, s_id: goodsId = 0, rewards: reward }: DailyGift): void {
  buy(actId, goodsId, { code, productName: ActModule.Ins.getInfo(actId)?.extra, reward });
}
