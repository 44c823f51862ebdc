import { BagModule } from '../../bag/BagModule';
import { ItemSubType } from '../../bag/item/ItemSubType';
import { ItemTable } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { SwitchKey } from '../../data/SwitchKey';
import { SDKMgr } from '../../platform/SDKMgr';
import { MarketKind, type PayGoods } from './PayGoods';

/** What the player holds in place of money: one that is made for the goods, else enough of one that counts in yuan. */
export function findVoucher({ id, kind, price }: PayGoods): { code: number; num: number } | undefined {
  if (!SDKMgr.Ins.getSwitch<unknown>(SwitchKey.Coupon, false) || kind === MarketKind.Vouchers) return undefined;
  const bag = BagModule.Ins;
  const coupon = ItemTable.store.find(
    item =>
      item.kind === ItemSubType.GoodsCoupon &&
      listOf<unknown>(item.effect).includes(Number(id)) &&
      bag.itemCount(item.id) > 0,
  );
  if (coupon) return { code: coupon.id, num: 1 };
  const voucher = bag.getByKind(ItemSubType.Voucher).find(({ code }) => bag.itemCount(code) >= price);
  return voucher && { code: voucher.code, num: price };
}
