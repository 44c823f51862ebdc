import { GameMgr } from '../../../boot/session/GameMgr';
import { listOf } from '../../../core/base/readJson';
import { DAY, weekdayOf } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { ActHandler } from '../../ActHandler';
import { ActModule } from '../../ActModule';
import { ActDecorator } from '../../ActRegistry';
import { type GiftShopConfig, type GiftShopData, isFreeGift, type ShopGift } from './packs';

/** Packs of the week. */
@ActDecorator(EATYE.Act85)
export class WeekPackAct extends ActHandler {
  override viewName = 'ActPackListView';
  override hooks = {
    endTime(id: number): number {
      const now = TimeMgr.Ins.serverTime();
      const daysLeft = 7 - weekdayOf(GameMgr.Ins.toZoneTime(now));
      return ActModule.Ins.getData(id) ? GameMgr.Ins.timeAt(now + daysLeft * DAY, 23, 59, 59) : 0;
    },
  };
}

/** Packs of the month. */
@ActDecorator(EATYE.Act86)
export class MonthPackAct extends ActHandler {
  override viewName = 'ActPackListView';
  override hooks = { endTime: (id: number) => (ActModule.Ins.getData(id) ? GameMgr.Ins.nextMonth() : 0) };
}

@ActDecorator(EATYE.Act70)
export class RoundPackAct extends ActHandler {
  override viewName = 'ActRoundPackView';
}

@ActDecorator(EATYE.Act369)
export class GiftShopAct extends ActHandler {
  override viewName = 'ActGiftShopView';
  override hooks = {
    redDotCheck: (id: number) => giftsOf(id).some(gift => isFreeGift(gift) && giftsTaken(id, gift) < gift.limitNum),
  };
}

export const giftsOf = (id: number): ShopGift[] =>
  Object.values(ActModule.Ins.getInfo<GiftShopConfig>(id)?.config?.gifts ?? {});

export const giftsTaken = (actId: number, gift: ShopGift): number =>
  listOf(ActModule.Ins.getData<GiftShopData>(actId)?.giftMap).find(({ id }) => id === gift.id)?.num ?? 0;
