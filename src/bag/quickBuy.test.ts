import { expect, test, vi } from 'vitest';
import './index';
import { DrawUpdateType } from '../activity/draw/DrawUpdateType';
import { DrawInfo } from '../activity/draw/ExchangeMsg';
import { LuckyDrawModule } from '../activity/draw/LuckyDrawModule';
import { DuelProxy } from '../arena/duel/DuelProxy';
import { CurrencyType } from '../core/enums/CurrencyType';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { SDKMgr } from '../platform/SDKMgr';
import { QuickBuyMgr } from '../ui/common/cost/QuickBuyMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { BagModule } from './BagModule';
import { fillItemTable } from './item/fillItemTable';

test('diamonds are sold as long as the host takes money', () => {
  const show = vi.spyOn(toast, 'show').mockImplementation(() => {});
  const { quickBuyAction, wayOf } = QuickBuyMgr;
  expect(quickBuyAction(EntityType.Currency, CurrencyType.Diamond)).toBeDefined();
  vi.spyOn(SDKMgr.Ins, 'getSwitch').mockReturnValue(1);
  expect(quickBuyAction(EntityType.Currency, CurrencyType.Diamond)).toBeUndefined();
  wayOf(EntityType.Currency, CurrencyType.Diamond).openWay!();
  expect(show).toHaveBeenCalledWith('暂未开启');
});

test('gold has a dot while a draw is free', () => {
  const way = QuickBuyMgr.wayOf(EntityType.Currency, CurrencyType.Gold);
  const seen: unknown[] = [];
  const look = () => void seen.push(way.hasFree!());
  way.watch!(seen, look);
  const draw = (freeCount: number) =>
    LuckyDrawModule.Ins.updateInfo(ProtoCodec.create(DrawInfo, { freeCount }), DrawUpdateType.InfoUpdated);
  draw(1);
  draw(0);
  way.unwatch!(seen, look);
  draw(1);
  expect(seen).toEqual([true, false]);
});

test.each([
  [0, undefined],
  [20, 20],
])('tickets for the arena are bought up to the limit %i', (limit, maxNum) => {
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const buy = vi.spyOn(DuelProxy.Ins, 'buy');
  fillItemTable({ 30000116: { limit } });
  BagModule.Ins.addItem({ code: 30000116, num: 5 });
  QuickBuyMgr.quickBuyAction(EntityType.Item, 30000116)!();
  const args = open.mock.calls[0]![2] as { buyCB(count: number): void };
  expect(args).toMatchObject({ moduleId: 1903, curNum: 5, maxNum, hasBuyNum: 0 });
  args.buyCB(3);
  expect(buy).toHaveBeenCalledWith({ num: 3 });
});
