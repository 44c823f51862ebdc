import { ActModule } from '../../../activity/ActModule';
import { hasDailyDeal } from '../../../activity/purchase/daily/dailyDealRows';
import { livePacks } from '../../../activity/purchase/pack/PackAct';
import type { DayData } from '../../../activity/task/login/dayRewards';
import { listOf } from '../../../core/base/readJson';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { ActOpenFeature, ActOpenKind } from '../../../data/ActOpenKind';
import { EATYE } from '../../../data/EATYE';
import { FeatureId } from '../../../data/FeatureId';
import { activityDotKey, noticeDotKey, RedDotKey } from '../../../data/RedDotKey';
import { BTN_TYPE } from '../BTN_ID';
import type { MainBtnEntry } from '../MainBtnRegistry';
import { addButtons, iconOf, isAllowed, open } from './addButtons';

const now = () => TimeMgr.Ins.serverTime();
const isOpen = (id: EATYE) => ActModule.Ins.isOpen(id);
const timeLeft = (id: EATYE) => () => ActModule.Ins.getEndTime(id) - now();

/** Leads to one activity, as long as that is open. */
const act = (id: EATYE, label: string, icon: string, more: Partial<MainBtnEntry> = {}): MainBtnEntry => ({
  label,
  icon: iconOf(icon),
  showType: BTN_TYPE.ACTIVITY,
  isOpenFunc: () => isOpen(id),
  clickFunc: () => ActModule.Ins.openAct(id),
  ...more,
});

/** Leads to the hall of all activities of one kind. */
const hall = (kind: ActOpenKind, label: string, icon: string, noticeType: number): MainBtnEntry => ({
  label,
  icon: iconOf(icon),
  showType: BTN_TYPE.ACTIVITY,
  noticeType,
  isOpenFunc: () => isAllowed(ActOpenFeature[kind]!) && ActModule.Ins.hasOpenInGroup(kind),
  clickFunc: open('ActGroupView', { entrance: kind }),
});

/** Leads to the window from which all games of a festival start. */
const festival = (id: EATYE, label: string, icon: string, view: string, noticeType: RedDotKey): MainBtnEntry =>
  act(id, label, icon, {
    noticeType,
    isOpenFunc: () => isAllowed(FeatureId.Activity) && isOpen(id),
    clickFunc: open(view),
    timeFunc: timeLeft(id),
  });

// ------------------------------------------------------------------ rewards

/** Also for the days that are still to come. */
function hasSignInReward(): boolean {
  return listOf(ActModule.Ins.getData<DayData>(EATYE.Act12)?.tasks).some(({ received }) => !received);
}

addButtons({
  CYCLE_ACT: hall(ActOpenKind.CYCLE, '限时活动', 'sands_of_time_blue', RedDotKey.LimitedActs),
  FIX_ACT: hall(ActOpenKind.FIX, '精彩福利', 'gift', noticeDotKey(ActOpenKind.FIX)),

  FIRST_PAY: act(EATYE.Act345, '首次充值', 'diamond', {
    noticeType: activityDotKey(EATYE.Act345),
  }),
  FIRST_PAY_OFFER: act(EATYE.Act2, '首充特惠', 'chest'),
  LIMITED_DEALS: act(EATYE.Act334, '限时乐惠', 'coupon', {
    isOpenFunc: () => isOpen(EATYE.Act334) && livePacks(EATYE.Act334).length > 0,
    timeFunc: timeLeft(EATYE.Act334),
  }),
  DAILY_DEALS: act(EATYE.Act341, '每日特惠', 'coin', {
    isOpenFunc: () => isAllowed(FeatureId.Activity) && isOpen(EATYE.Act341) && hasDailyDeal(EATYE.Act341),
    timeFunc: timeLeft(EATYE.Act341),
  }),
  LUCKY_GIFT: act(EATYE.Act32, '幸运礼包', 'lucky_gift', { timeFunc: timeLeft(EATYE.Act32) }),
  EXCLUSIVE_ACT: act(EATYE.Act21, '尊享活动', 'vip', {
    noticeType: activityDotKey(EATYE.Act21),
  }),
  SIGN_IN7: act(EATYE.Act12, '七日签到', 'sign', {
    noticeType: activityDotKey(EATYE.Act12),
    isOpenFunc: () => isOpen(EATYE.Act12) && hasSignInReward(),
  }),

  MID_AUTUMN: festival(EATYE.Act19, '中秋佳节', 'moon_cake_orange', 'ActMidAutumnHubView', RedDotKey.MidAutumnFest),
  LANTERN: festival(EATYE.Act1019, '元宵佳节', 'asian_lantern_red', 'ActFestivalHubView', RedDotKey.LanternFest),
  DRAGON_BOAT: festival(
    EATYE.Act378,
    '粽香佳节',
    'rice_dumpling_green',
    'ActDragonBoatHubView',
    RedDotKey.DragonBoatFest,
  ),
  FESTIVAL_BOX: act(EATYE.Act3016, '端午礼盒', 'box', {
    noticeType: activityDotKey(EATYE.Act3016),
    isOpenFunc: () => false,
  }),

  HONOR_PASS: act(EATYE.Act303, '荣耀令', 'star_medal_purple', { noticeType: RedDotKey.HonorPass }),
  // Stands in no area at present.
  STAGE_PASS: act(EATYE.Act5, '通关战令', 'token', { noticeType: RedDotKey.StagePass, timeFunc: timeLeft(EATYE.Act5) }),
});
