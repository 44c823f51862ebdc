import { FeatureId } from './FeatureId';

// Small tables and enumerations that many screens read.

export enum MainTab {
  CITY = 0,
  HERO = 1,
  MainTab2 = 2,
  BAG = 3,
  GUILD = 4,
}

/** Where a reported text was written. */
export enum ShareSource {
  Mail = '1',
  Chat = '2',
}

/** How a host app answers a command. */
export enum ResultText {
  Success = 'success',
  Fail = 'fail',
}

/** Why a host login ended without an account. */
export enum DialogResult {
  Error = 0,
  Cancel = -1,
}

/** Whose attributes a panel shows. */
export enum ProfileKind {
  Player = 1,
  Fishing = 2,
}

export enum NamedSlot {
  Slot1 = 'Slot1',
  Slot2 = 'Slot2',
  Slot3 = 'Slot3',
  Slot4 = 'Slot4',
  Slot5 = 'Slot5',
  Slot6 = 'Slot6',
  Slot7 = 'Slot7',
  Slot8 = 'Slot8',
}

export enum NamedSlotIndex {
  Slot1 = 1,
  Slot2 = 2,
  Slot3 = 3,
  Slot4 = 4,
  Slot5 = 5,
  Slot6 = 6,
  Slot7 = 7,
  Slot8 = 8,
}

export const PanelOffset = { x: 20, y: 20 } as const;

/** Level of a tribute → the function whose line-up defends it. */
export const SlotFeature: Readonly<Record<number, FeatureId>> = {
  1: FeatureId.CanTeam1,
  2: FeatureId.CanTeam2,
  3: FeatureId.CanTeam3,
  4: FeatureId.CanTeam4,
  5: FeatureId.CanTeam5,
};

/** Column of the hero table by skill slot. */
export const skillFields = ['skill0', 'skill1', 'skill2', 'skill3', 'skill4'] as const;

/** Skill id of the clips that open and close a battle. */
export const PlaceholderSkill = 1;

/** Task conditions whose progress counts down: a place in a ranking, for example. */
export const lowerIsBetterConds: readonly number[] = [204, 206, 299];

export const RomanNumeral: Readonly<Record<number, string>> = { 1: 'Ⅰ', 2: 'Ⅱ', 3: 'Ⅲ', 4: 'Ⅳ', 5: 'Ⅴ', 6: 'Ⅵ' };

/** Badges of heroes of tier 0, 1 to 2 and 3 to 4. */
export const HeroGradeMarks = ['shuzhi/hero/tier_1', 'shuzhi/hero/tier_2', 'shuzhi/hero/tier_3'] as const;

export const RankTexts: readonly string[] = ['未上榜', '第一名', '第二名', '第三名', '第四名', '第五名'];

export const RankMedals: Readonly<Record<number, string>> = {
  1: 'shuzhi/rank/medal_1',
  2: 'shuzhi/rank/medal_2',
  3: 'shuzhi/rank/medal_3',
};

/** Why a function or slot is locked, by reason code. */
export const LockReasonText: readonly string[] = [
  '无锁',
  '人物等级不足',
  'VIP等级不足',
  '暂未开放',
  '门派等级不足',
  '未通关指定关卡',
  '未通关指定关卡',
  '探险时长不足',
  '未通关该道馆',
  '未达到该段位',
  '未满足通关层数',
  '未满足开启条件',
  '未满足开启条件',
];

/** Name of the data-table package by `LanguageType`. */
export const LangFolder = ['lang_cn', 'lang_cn', 'lang_TW', 'lang_en'] as const;

/** In the same order. */
export const LangCode = ['cn', 'cn', 'TW', 'en'] as const;

/** Names of the spirits that can be fished, by `SpiritKind`. */
export const CatchSizeName: Readonly<Record<number, string>> = {
  1: '水生妖灵',
  2: '草木精怪',
  3: '鬼面妖像',
  4: '游魂散魄',
};
