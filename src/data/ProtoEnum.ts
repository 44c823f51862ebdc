// Enumerations shared with the game servers: their numbers travel in messages and data tables.
// Names that end in a number stand for values and enumerations whose role is not known yet.

export enum ProtoEnum04 {
  None = 0,
  ProtoEnum04_1 = 1,
  ProtoEnum04_2 = 2,
  ProtoEnum04_3 = 3,
  ProtoEnum04_5 = 5,
  ProtoEnum04_6 = 6,
  ProtoEnum04_7 = 7,
}

export enum OnlineState {
  Zero = 0,
  Online = 1,
  Offline = 2,
}

export enum ShareAction {
  Zero = 0,
  ShareAction_1 = 1,
  Share = 2,
  Invite = 3,
}

export enum ProtoEnum07 {
  Zero = 0,
  ProtoEnum07_1 = 1,
  ProtoEnum07_2 = 2,
}

export enum LimitKind {
  None = 0,
  Level = 1,
  Recharge = 2,
}

export enum NoticeChannel {
  Zero = 0,
  Email = 1,
  Push = 2,
}

export enum TaskGroup {
  Zero = 0,
  Recharge = 1,
  TaskGroup_2 = 2,
  TaskGroup_3 = 3,
  TaskGroup_4 = 4,
  TaskGroup_5 = 5,
  TaskGroup_6 = 6,
  TaskGroup_7 = 7,
  TaskGroup_8 = 8,
  VipTask = 9,
  TaskGroup_11 = 11,
  TaskGroup_12 = 12,
  TaskGroup_13 = 13,
  TaskGroup_14 = 14,
  Feature8001 = 16,
  TaskGroup_17 = 17,
  TaskGroup_18 = 18,
  TaskGroup_19 = 19,
  TaskGroup_20 = 20,
  Feature10410 = 21,
  TaskGroup_22 = 22,
  TaskGroup_23 = 23,
  TaskGroup_24 = 24,
  TaskGroup_25 = 25,
}

export enum SlotState {
  Zero = 0,
  SlotState_1 = 1,
  SlotState_2 = 2,
  Empty = 3,
}

export enum ItemChangeReason {
  Zero = 0,
  ItemChangeReason_1 = 1,
  ItemChangeReason_2 = 2,
  Redeem = 3,
  ItemChangeReason_4 = 4,
  ItemChangeReason_5 = 5,
  ItemChangeReason_6 = 6,
  GmCost = 7,
  ItemChangeReason_8 = 8,
  ItemChangeReason_9 = 9,
}

export enum ProtoEnum13 {
  Zero = 0,
  ProtoEnum13_1 = 1,
  ProtoEnum13_2 = 2,
  ProtoEnum13_3 = 3,
}

export enum TriggerKind {
  Zero = 0,
  event = 1,
  time = 2,
}

export enum BossRole {
  Master = 1,
  Boss = 2,
}

export enum RankBy {
  Hurt = 1,
  RankBy_2 = 2,
}

export enum ContestPhase {
  NotOpen = 0,
  Close = 1,
  Enroll = 2,
  Adjust = 3,
  Battle = 4,
  Wait = 5,
  ContestPhase_6 = 6,
  ContestPhase_7 = 7,
  ContestPhase_8 = 8,
  ContestPhase_9 = 9,
  ContestPhase_10 = 10,
  ContestPhase_12 = 12,
  Rest = 13,
}

export enum MatchPhase {
  ContestPhase_6 = 1,
  Match = 2,
  MatchPhase_3 = 3,
  MatchPhase_4 = 4,
  MatchPhase_5 = 5,
}

export enum ProtoEnum23 {
  Feature1704 = 2,
  ProtoEnum23_3 = 3,
}

export enum PostKind {
  PostKind_1 = 1,
  Comment = 2,
  PostKind_3 = 3,
}

export enum ProtoEnum25 {
  ProtoEnum25_1 = 1,
  ProtoEnum25_2 = 2,
  ProtoEnum25_3 = 3,
}

export enum MatchState {
  ToMatch = 1,
  MatchState_2 = 2,
  Matched = 3,
  Handle = 4,
  Battle = 5,
  MatchState_6 = 6,
}

export enum EventKind {
  EventKind_1 = 1,
  Unlock = 2,
  EventKind_3 = 3,
  EventKind_4 = 4,
}

export enum RecordKind {
  RecordKind_101 = 101,
  RecordKind_102 = 102,
  RecordKind_103 = 103,
  RecordKind_104 = 104,
  RecordKind_105 = 105,
  RecordKind_106 = 106,
  RecordKind_107 = 107,
  RankBy_2 = 108,
  RecordKind_109 = 109,
  RecordKind_110 = 110,
  RecordKind_111 = 111,
  RecordKind_112 = 112,
  RecordKind_113 = 113,
  RecordKind_114 = 114,
  RecordKind_115 = 115,
  RecordKind_116 = 116,
  RecordKind_201 = 201,
  RecordKind_301 = 301,
  RecordKind_302 = 302,
  RecordKind_303 = 303,
  RecordKind_304 = 304,
  RecordKind_305 = 305,
  RecordKind_401 = 401,
  RecordKind_402 = 402,
  RecordKind_403 = 403,
}

export enum DrawRecordKind {
  DrawRecordKind_1 = 1,
  DrawRecordKind_2 = 2,
  OuHuang = 3,
  DrawRecordKind_4 = 4,
  DrawRecordKind_5 = 5,
  DrawRecordKind_6 = 6,
  DrawRecordKind_7 = 7,
  DrawRecordKind_8 = 8,
  DrawRecordKind_9 = 9,
  DrawRecordKind_10 = 10,
  DrawRecordKind_11 = 11,
  DrawRecordKind_12 = 12,
  DrawRecordKind_13 = 13,
  DrawRecordKind_14 = 14,
  DrawRecordKind_15 = 15,
  DrawRecordKind_16 = 16,
  DrawRecordKind_17 = 17,
  DrawRecordKind_18 = 18,
  DrawRecordKind_19 = 19,
  DrawRecordKind_20 = 20,
  DrawRecordKind_21 = 21,
  DrawRecordKind_22 = 22,
  DrawRecordKind_23 = 23,
  DrawRecordKind_24 = 24,
  DrawRecordKind_25 = 25,
  DrawRecordKind_26 = 26,
  DrawRecordKind_27 = 27,
  DrawRecordKind_28 = 28,
}

export enum GiftKind {
  GiftKind_1 = 1,
  GiftKind_2 = 2,
  GiftKind_3 = 3,
  VipGift = 4,
  TaskGroup_4 = 5,
}

export enum PositionState {
  Normal = 0,
  Battle = 1,
  PositionState_2 = 2,
  NoHero = 3,
}

export enum LevelBand {
  Normal = 0,
  Low = 1,
  Middle = 2,
  High = 3,
}

export enum PlayMode {
  Double = 0,
  Single = 1,
  PlayMode_2 = 2,
  PlayMode_3 = 3,
}

export enum ProtoEnum34 {
  Normal = 1,
  ProtoEnum34_2 = 2,
}

export enum ProtoEnum35 {
  Level = 1,
}

export enum EquipSlot {
  Armet = 1,
  Claw = 2,
  Wing = 3,
  Armour = 4,
}

export enum EquipKind {
  Normal = 1,
  Suit = 2,
}

export enum TierBand {
  Lower = 1,
  Middle = 2,
  High = 3,
}

export enum CastKind {
  CastKind_1 = 1,
  Recast = 2,
}

export enum ApplyState {
  Apply = 0,
  ApplyState_1 = 1,
  ApplyState_2 = 2,
  ApplyState_3 = 3,
  ApplyState_4 = 4,
}

export enum RoundState {
  Reset = 1,
  ApplyState_1 = 2,
  RoundState_3 = 3,
  ApplyState_3 = 4,
  RoundState_5 = 5,
  Finish = 6,
  Open = 7,
}

export enum ProtoEnum42 {
  ProtoEnum42_1 = 1,
  ProtoEnum42_2 = 2,
  ProtoEnum42_3 = 3,
}

export enum Scope {
  Single = 1,
  All = 2,
}

export enum RankOwner {
  player = 1,
  guild = 2,
}

export enum BonusKind {
  Skill = 1,
  Attr = 2,
}

export enum BattleOutcome {
  success = 1,
  fail = 2,
  escape = 3,
}

export enum ProtoEnum47 {
  Common = 0,
  ProtoEnum47_1 = 1,
}

export enum ProtoEnum48 {
  ProtoEnum48_1 = 1,
  ProtoEnum48_2 = 2,
  ProtoEnum48_3 = 3,
  ProtoEnum48_4 = 4,
  ProtoEnum48_5 = 5,
  ProtoEnum48_6 = 6,
  ProtoEnum48_7 = 7,
  ProtoEnum48_8 = 8,
  ProtoEnum48_10 = 10,
  ProtoEnum48_11 = 11,
  ProtoEnum48_12 = 12,
  ProtoEnum48_13 = 13,
  ProtoEnum48_14 = 14,
  ProtoEnum48_15 = 15,
}

export enum BanKind {
  BanKind_1 = 1,
  BanKind_2 = 2,
  Ip = 3,
  Word = 4,
  Device = 5,
  BanKind_6 = 6,
}

export enum ProtoEnum50 {
  ProtoEnum50_1 = 1,
  ProtoEnum50_2 = 2,
  ProtoEnum50_3 = 3,
  ProtoEnum50_4 = 4,
  ProtoEnum50_5 = 5,
  ProtoEnum50_6 = 6,
}

export enum QuestState {
  QuestState_1 = 1,
  Accept = 2,
  Finish = 3,
}

export enum TrainStat {
  Machop = 1,
  TrainStat_2 = 2,
  Stamina = 3,
  Agility = 4,
}

export enum StepState {
  StepState_0 = 0,
  Perform = 1,
  Done = 2,
  Reward = 3,
}

export enum ProtoEnum54 {
  ProtoEnum54_1 = 1,
  ProtoEnum54_2 = 2,
}

export enum ProtoEnum55 {
  ProtoEnum55_1 = 1,
  ProtoEnum55_2 = 2,
  ProtoEnum55_3 = 3,
}

export enum TypeCount {
  OneType = 1,
  TwoType = 2,
  TypeCount_3 = 3,
}

export enum ProtoEnum57 {
  ProtoEnum57_10000 = 10000,
}

export enum ProtoEnum58 {
  ProtoEnum58_1 = 1,
  ProtoEnum58_2 = 2,
}

export enum ProtoEnum59 {
  ProtoEnum59_1 = 1,
  ProtoEnum59_2 = 2,
}

export enum TimeMode {
  Day = 0,
  Dt = 1,
  Second = 2,
}

export enum FeatureSubset {
  Calamity = 2501,
  Feature10220 = 10220,
  GuildWar = 4015,
  Feature4016 = 4016,
  Manor = 10000,
  Wchess = 7001,
}

export enum ProtoEnum62 {
  ProtoEnum62_3 = 3,
  ProtoEnum62_4 = 4,
}

export enum ProtoEnum63 {
  ProtoEnum63_2 = 2,
  ProtoEnum63_9 = 9,
}

export enum ShopKind {
  Special = 1,
  Common = 2,
  ShopKind_3 = 3,
}

export enum ModeKind {
  HangUp = 1,
  Arena = 2,
  Calamity = 3,
  Feature10220 = 4,
}

export enum TrialStage {
  TrialStage_1 = 1,
  Trial = 2,
  Formal = 3,
}

export enum SocialTask {
  SocialTask_1 = 1,
  SocialTask_2 = 2,
  Collect = 3,
  Follow = 4,
  SocialTask_5 = 5,
  SocialTask_6 = 6,
  SocialTask_7 = 7,
  SocialTask_8 = 8,
  SocialTask_9 = 9,
  SocialTask_10 = 10,
  SocialTask_1100000 = 1100000,
}

export enum CellKind {
  None = 0,
  Creep = 1,
  Shop = 2,
  Box = 3,
  Quora = 4,
  CellKind_5 = 5,
  CellKind_6 = 6,
  CellKind_7 = 7,
  Select = 8,
  Buff = 9,
}

export enum GameKind {
  GameKind_1 = 1,
  GameKind_2 = 2,
  Puzzle = 3,
  Sieve = 4,
}

export enum CellKind2 {
  None = 0,
  Box = 1,
  Creep = 2,
}

export enum ProtoEnum71 {
  None = 0,
  ProtoEnum71_1 = 1,
}

export enum ProtoEnum72 {
  ProtoEnum72_8 = 8,
}

export enum RaceKind {
  Race = 1,
  SummonRule = 2,
}

export enum StockKind {
  Stock = 0,
  Feature10720 = 10000,
}

export enum GrowthKind {
  UpGrade = 1,
  UpStar = 2,
  Refine = 3,
}

export enum WarPhase {
  WarPhase_1 = 1,
  Prepare = 2,
  Support = 3,
  Battle = 4,
  End = 5,
  Account = 6,
}

export enum ResetCycle {
  None = 0,
  Day = 1,
  Week = 2,
  Month = 3,
}

export enum ProtoEnum79 {
  ProtoEnum79_1 = 1,
  ProtoEnum79_2 = 2,
  ProtoEnum79_3 = 3,
  ProtoEnum79_4 = 4,
  ProtoEnum79_5 = 5,
  ProtoEnum79_6 = 6,
  ProtoEnum79_7 = 7,
}
