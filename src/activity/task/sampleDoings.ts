/** What players do, as tasks of the sample activities ask for it. The world counts it by these numbers. */
const doings = {
  112: ['领取挂机收益', '次'],
  113: ['战胜敌人', '波'],
  115: ['使用道具', '个'],
  118: ['提升装备', '次'],
  119: ['提升灵将', '次'],
  120: ['召唤灵将', '次'],
} as const;

export type Doing = keyof typeof doings;

export function doingTitle(kind: Doing, goal: number): string {
  const [what, unit] = doings[kind];
  return what + goal + unit;
}
