import { BTN_ID } from './BTN_ID';

const areas = {
  TOP: [],
  RIGHT: [],
  RIGHT2: [],
  /** Activities, which add buttons of their own at the end. */
  GRID: [
    BTN_ID.FIRST_PAY,
    BTN_ID.FIRST_PAY_OFFER,
    BTN_ID.SIGN_IN7,
    BTN_ID.FIX_ACT,
    BTN_ID.CYCLE_ACT,
    BTN_ID.LIMITED_DEALS,
    BTN_ID.EXCLUSIVE_ACT,
    BTN_ID.HIGH_PVP,
    BTN_ID.LUCKY_GIFT,
    BTN_ID.KEFU,
    BTN_ID.FESTIVAL_BOX,
    BTN_ID.COMMUNITY,
    BTN_ID.DRAGON_BOAT,
    BTN_ID.MID_AUTUMN,
    BTN_ID.LANTERN,
    BTN_ID.DAILY_DEALS,
    BTN_ID.HONOR_PASS,
    BTN_ID.WELFARE_SHOP,
  ],
  GAME: [BTN_ID.MinGame],
  EXTRA1: [],
  /** In the panel that slides in. */
  LEFT: [
    BTN_ID.MINI_PROGRAM,
    BTN_ID.ADD_DESKTOP,
    BTN_ID.GAME_HALL,
    BTN_ID.WELFARE,
    BTN_ID.RANK,
    BTN_ID.FRIEND,
    BTN_ID.Shop,
    BTN_ID.MAIL,
    BTN_ID.TASK,
  ],
  FEATURE: [BTN_ID.Gacha, BTN_ID.Gacha2, BTN_ID.FISH, BTN_ID.Guild],
  EXTRA2: [],
  EXTRA3: [],
};

export type AreaName = keyof typeof areas;

/** Which buttons stand where on the main screen, in their order, by `BTN_ID`. */
export const MainBtnArea: Record<AreaName, number[]> = areas;
