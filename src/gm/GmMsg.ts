import { type Fields, i32, i64, list, map, message, one, text, u32, u64 } from '../net/message/message';
import { ask, push, serverModule, tell } from '../net/message/serverModule';
import { SCost, SReward } from '../net/records/SReward';

/** A unit of a test battle. Without more than its code it fights as it stands in `UnitAttrTable`. */
export const TestUnit = message({
  code: u32(1),
  aSkill: u32(2),
  skills: list(3, u32),
  nSkill: u32(4),
  entityKind: u32(5),
  value: u32(6),
});

const reward = { reward: one(2, SReward) };
const num = { num: u32(1) };
const signed = { num: i32(1) };
const things = { code: u32(1), num: u32(2) };

/** Commands that the server leads to by their names: what they take, by number. Those that are missing take nothing. */
const others: Readonly<Record<number, Fields>> = {
  5: { code: i64(1), num: u32(2) },
  7: { key: text(1), content: text(2), attachs: text(3) },
  9: { level: u32(1) },
  11: { level: u32(1) },
  15: { layer: i64(1) },
  19: { content: text(1) },
  23: { kind: u32(1), code: u32(2), num: u32(3) },
  25: num,
  31: things,
  33: things,
  35: things,
  39: things,
  44: { attacks: list(1, u32), defends: list(2, u32) },
  48: num,
  60: things,
  64: num,
  68: num,
  72: num,
  76: signed,
  82: things,
  90: { kind: u32(1), value: u32(2) },
  94: { code: i32(1), tp: i32(2), key: i32(3) },
  96: { value: u32(1) },
  98: num,
  100: things,
  102: num,
  106: { guildId: u32(1), num: u32(2) },
  110: signed,
  118: { isClose: u32(1) },
  128: things,
  132: things,
  134: things,
  136: things,
  138: { kind: u32(1) },
  140: { value: u32(1), num: u32(2), kind: u32(3) },
  142: { id: u32(1), num: u32(2) },
  144: { kind: u32(1), code: text(2), num: u32(3) },
  146: { layer: u32(1), value: u32(2) },
  156: { code: u32(1) },
  158: signed,
  164: num,
  168: { kind: u32(1), num: u32(2) },
  172: { value: u32(1) },
  176: { code: i32(1) },
  178: { code: i32(1), roleId: i64(2), key: i32(3) },
  180: { value: i32(1) },
  182: { startDt: i32(1), endDt: i32(2), value: i32(3) },
  184: { code: u32(1), level: u32(2), num: u32(3) },
  186: { code: i32(1), gear: i32(2) },
  188: { guide: text(2) },
  190: signed,
  192: { value: u32(1), num: u32(2), kind: u32(3) },
};
const without = [
  27, 29, 46, 50, 52, 54, 56, 58, 62, 66, 70, 74, 78, 80, 84, 86, 88, 92, 104, 108, 112, 114, 116, 120, 122, 124, 148,
  150, 160, 162, 166, 170,
];

/** What their answers bring, though only the next login shows it. */
const brought: Readonly<Record<number, Fields>> = {
  ...Object.fromEntries([11, 31, 33, 35, 39, 56, 60, 82, 128, 132, 134, 136, 162, 172, 184].map(no => [no, reward])),
  144: { cost: one(2, SCost) },
  166: { num: u64(2) },
  180: { info: text(2) },
  188: { guide: text(2) },
};

/** `command116` and so on. */
const byNumber = Object.fromEntries(
  [...without, ...Object.keys(others).map(Number)].map(no => [
    `command${no}`,
    ask(no, others[no] ?? {}, brought[no] ?? {}),
  ]),
);

const attributes = map(2, u32, u64);

const named = {
  addItem: ask(1, { code: i64(1), num: u32(2) }, reward),
  addHero: ask(3, { id: i64(1) }, reward),
  unused: push(13, {}),
  cdlTest: tell(14, { test3: text(1) }),
  addExp: ask(17, things, reward),
  addVit: ask(21, num, {}),
  addPet: ask(37, things, reward),
  testBattle: ask(42, { attacks: list(1, TestUnit), defends: list(2, TestUnit) }, {}),
  Test: ask(126, { module: text(1), oper: text(2) }, {}),
  addRole: ask(130, things, reward),
  /** JSON: [[kind, code, amount], …] */
  AddRewards: ask(152, { rewards: text(1) }, reward),
  AddAttr: ask(154, { pos: u32(1), attributes }, { attributes }),
  /** Any command by its word, with JSON for it. */
  command: ask(174, { cmd: text(1), extra: text(2) }, { ...reward, cost: one(3, SCost), resultJson: text(4) }),
};

/** Server module 4: what testers may ask the server for. It refuses everybody else. */
export const GmMsg = serverModule(4, { ...named, ...byNumber } as typeof named);
