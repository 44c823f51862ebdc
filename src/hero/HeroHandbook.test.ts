import { beforeEach, expect, test } from 'vitest';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { RedDotKey } from '../data/RedDotKey';
import type { Sent } from '../net/message/message';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { SEEN_AVATARS } from './HeroHandbook';
import { HeroModule } from './HeroModule';
import { HandbookInfo, HeroCollectEntry, HeroKindEntry } from './HeroMsg';
import { fillTables } from './testing';

const { HeroHandbook, HeroStarReward, AvatarHero } = RedDotKey;

beforeEach(() => {
  fillTables();
  HeroModule.Ins.onLogin();
});

const collect = (codes: number[], stages: Record<number, number> = {}) =>
  HeroModule.Ins.setCollection(
    codes.map(code => ProtoCodec.create(HeroCollectEntry, { code, num: 1 })),
    Object.entries(stages).map(([kind, transformLevel]) =>
      ProtoCodec.create(HeroKindEntry, { heroKind: Number(kind), transformLevel }),
    ),
  );
const setInfo = (info: Sent<typeof HandbookInfo>) =>
  HeroModule.Ins.setHandbookInfo(ProtoCodec.create(HandbookInfo, info));
const hasDot = (key: RedDotKey) => RedDotMgr.Ins.hasDot(key);

test.each<[name: string, codes: number[], activated: number[], lowest: number, classes: number[]]>([
  ['the lowest star first', [41100401, 41010401, 41040401], [], 41010401, [1]],
  ['those that are activated are left out', [41100401, 41010401], [41010401], 41100401, [1]],
  ['nothing is left', [41010401], [41010401], 0, []],
  ['a void hero as it is', [41000801], [], 41000801, [4]],
  ['not what a void hero becomes when it is bound', [41040801], [], 0, []],
])('what can be activated: %s', (_, codes, activatedCodes, lowest, classes) => {
  collect(codes);
  setInfo({ activatedCodes });
  const { unactivatedClasses } = HeroModule.Ins;
  expect([HeroModule.Ins.lowestUnactivatedCode(codes[0]!), unactivatedClasses, hasDot(HeroHandbook)]).toEqual([
    lowest,
    classes,
    lowest > 0,
  ]);
});

test.each([
  ['none reached', 9, [], false],
  ['the first', 12, [], true],
  ['the first is claimed', 12, [10], false],
  ['the second', 20, [10], true],
  ['all claimed', 999, [10, 20, 35, 55, 80, 110, 150], false],
])('rewards for points: %s', (_, starExp, claimedStarRewards, isOn) => {
  setInfo({ starExp, claimedStarRewards });
  expect(hasDot(HeroStarReward)).toBe(isOn);
});

test.each([
  ['the first realm', 13, [], 6],
  ['the second realm', 13, [6], 12],
  ['both claimed', 13, [6, 12], 0],
  ['none finished', 5, [], 0],
])('what a kind gets for soul casting: %s', (_, stage, claimedLevels, next) => {
  collect([41400401], { 401: stage });
  setInfo({ activatedCodes: [41400401], kindRewards: { 401: { claimedLevels } } });
  expect([HeroModule.Ins.nextTransformReward(401), hasDot(HeroHandbook)]).toEqual([next, next > 0]);
});

test('new pictures for the head are pointed out until the player has seen them', () => {
  UserCacheMgr.Ins.login(7);
  collect([41000409, 41040401, 41010001, 41000802]);
  const { handbook } = HeroModule.Ins;
  expect([handbook.avatarKey, hasDot(AvatarHero)]).toEqual(['_1_401_802', true]);
  UserCacheMgr.Ins.setValue(SEEN_AVATARS, handbook.avatarKey);
  collect([]);
  expect(hasDot(AvatarHero)).toBe(false);
});

test('a conversion takes codes away, and the logout everything', () => {
  const heroes = HeroModule.Ins;
  collect([41000401, 41000409]);
  heroes.replaceCollection = true;
  collect([41000409]);
  collect([41000001]);
  expect([...heroes.collection.keys()]).toEqual([41000409, 41000001]);
  setInfo({ starExp: 7 });
  heroes.trialData = { heroes: [] };
  heroes.onLogout();
  expect([heroes.collection.size, heroes.starExp, heroes.unactivatedClasses, heroes.trialData]).toEqual([0, 0, [], {}]);
});
