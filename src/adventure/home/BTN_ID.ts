/** Buttons of the main screen. The tutorial's data points to them by these names. */
export enum BTN_ID {
  NONE = 0,
  CYCLE_ACT = 1,
  FIX_ACT = 2,
  EXCLUSIVE_ACT = 5,
  MAIL = 6,
  FRIEND = 7,
  TASK = 8,
  CHAT = 9,
  RANK = 10,
  Shop = 16,
  Gacha = 17,
  Guild = 18,
  TREASURE = 19,
  FIRST_PAY_OFFER = 20,
  LIMITED_DEALS = 21,
  LUCKY_GIFT = 22,
  FIRST_PAY = 23,
  FESTIVAL_BOX = 24,
  SIGN_IN7 = 25,
  STAGE_PASS = 26,
  SPIRIT = 27,
  GAME_HALL = 28,
  GAME_CIRCLE = 30,
  WELFARE = 31,
  COMMUNITY = 32,
  HIGH_PVP = 33,
  MinGame = 34,
  FISH = 35,
  KEFU = 36,
  MID_AUTUMN = 37,
  LANTERN = 38,
  DRAGON_BOAT = 39,
  DAILY_DEALS = 40,
  ADD_DESKTOP = 41,
  WELFARE_SHOP = 42,
  MINI_PROGRAM = 43,
  Gacha2 = 44,
  HONOR_PASS = 46,

  // Buttons that activities add while the game runs: the id of what they lead to is added to these.
  NEW_ROLE_GIFT = 1_000_000, // a gift
  OFFER_PACK = 2_000_000, // an activity
  ACT_GROUP = 3_000_000, // an `ActOpenKind`
  ACT_GIFT = 4_000_000, // an activity
}

/** How a button looks. */
export enum BTN_TYPE {
  NONE = 0,
  /** With room for a countdown. */
  ACTIVITY = 1,
  ICON = 2,
  BANNER = 3,
  FEATURE = 4,
  EXTRA = 5,
  /** In the panel at the side. */
  ICON1 = 6,
}
