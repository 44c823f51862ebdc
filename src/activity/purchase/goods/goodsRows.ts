import { listOf } from '../../../core/base/readJson';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { openCheck } from '../../../core/open/openRules';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { ActModule } from '../../ActModule';
import { buy } from '../../buy';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { type GoodsClaim, type GoodsData, type LimitedGoods, timesTaken } from './limitedGoods';

/** The window sends what claims a gift. */
type Claim = (claim: GoodsClaim) => void;

/**
 * What a shop offers to the player: gifts first, then what is sold, then what they have had as often as they may.
 *
 *     protected override buildListData() {
 *       return goodsRows(this.code, claim => this.act(claim));
 *     }
 */
export function goodsRows(actId: number, claim?: Claim): ActRewardRow[] {
  const data = ActModule.Ins.getData<GoodsData>(actId);
  const offered = data ? offeredGoods(actId) : [];
  return offered.map(goods => goodsRow(actId, goods, data, claim)).sort(byState);
}

export const hasFreeGoods = (actId: number): boolean =>
  goodsRows(actId).some(({ status }) => status === GoodsState.CANGET);

const byState = (a: ActRewardRow, b: ActRewardRow) => a.status - b.status || a.id! - b.id!;

/** In the order of the configuration. */
export function offeredGoods(actId: number): LimitedGoods[] {
  const all = listOf(ActModule.Ins.getInfo<readonly LimitedGoods[]>(actId)?.config);
  return all.filter(([, , , , , , condition]) => actId === EATYE.Act7006 || isMet(condition));
}

function isMet(condition: LimitedGoods[6]): boolean {
  const check = openCheck();
  if (condition?.length) FunctionOpenMgr.Ins.evaluate(condition, check);
  return check.allow;
}

export function goodsRow(actId: number, goods: LimitedGoods, data: GoodsData | undefined, claim?: Claim): ActRewardRow {
  const [id, goodsId, rewards, max, , title] = goods;
  const times = timesTaken(goods, data);
  const row = { actId, id, title: title || '配置无标题', rewards, key: `限购：${times}`, max };
  if (times >= max) {
    const btnFunc = () => toast.show('已购买');
    return { ...row, status: GoodsState.HASBUY, btnText: '已领取', btnFunc };
  }
  if (isFree(goodsId)) return { ...row, status: GoodsState.CANGET, btnFunc: () => claim?.({ code: id }) };
  const btnText = PayGoodsModule.Ins.priceText(goodsId);
  if (!btnText) return { ...row, status: GoodsState.CANBUY, btnText: '购买', btnColor: BtnColor.GRAY };
  const productName = ActModule.Ins.getInfo(actId)?.extra;
  const btnFunc = () => buy(actId, goodsId, { code: id, productName, reward: rewards });
  return { ...row, status: GoodsState.CANBUY, btnText, btnFunc };
}

/** What the order centre doesn't know costs nothing. Until its list is there, nobody can tell. */
const isFree = (goodsId: number) =>
  !goodsId || (PayGoodsModule.Ins.goodsList.length > 0 && !PayGoodsModule.Ins.getGoods(goodsId));
