import { beforeEach, expect, test, vi } from 'vitest';
import { Logger } from '../core/log/Logger';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { IconStyle } from '../data/IconStyle';
import { LackTipType } from '../data/LackTipType';
import { Color } from '../engine/Color';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { EntityRecord } from '../net/entity/ItemEntity';
import { RewardParser } from '../net/entity/RewardParser';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { SCost, SReward } from '../net/records/SReward';
import { UIMgr } from '../ui/view/UIMgr';
import type { HeroEntity } from './HeroEntity';
import { HeroModule } from './HeroModule';
import { HeroSkinModule } from './skin/HeroSkinModule';
import { HeroSlotModule } from './slots/HeroSlotModule';
import { fillTables, heroRecord } from './testing';
import './HeroEntity';
import './HeroRewardParser';
import './skin/HeroSkinEntity';
import './skin/HeroSkinRewardParser';

beforeEach(() => {
  fillTables();
  HeroModule.Ins.addHeroes([
    heroRecord('own', { code: 41040401, level: 30, pos: 1, dermaCode: 210401, transformLevel: 13 }),
    heroRecord('seated', { level: 9 }),
  ]);
  HeroSlotModule.Ins.setSlots('[[1,"seated"]]');
});

const entityOf = (record: Partial<EntityRecord>) =>
  EntityFactory.Ins.create({ kind: EntityType.Hero, code: 41010401, ...record }) as HeroEntity;

test.each<[name: string, record: Partial<EntityRecord>, shown: object]>([
  ['one that can be gained', { num: 3 }, { num: 3, level: -1, stars: 1, soulStars: 0, head: '1040', white: true }],
  [
    'in its skin, after soul casting',
    { uuid: 'own' },
    { num: 0, level: 30, stars: 4, soulStars: 2, head: '1194', white: true },
  ],
  ['in a slot', { uuid: 'seated' }, { num: 0, level: 9, stars: 0, soulStars: 0, head: '1040', white: false }],
  [
    "somebody else's",
    { uuid: 'x', originData: heroRecord('x', { level: 7 }) },
    { num: 0, level: 7, stars: 0, soulStars: 0, head: '1040', white: true },
  ],
])('the icon of a hero: %s', (_, record, shown) => {
  const { num, level, starData, icon, levelColor, name } = entityOf(record).displayConfig(IconStyle.Normal);
  const { starLevel: stars, customStarImg } = starData!;
  const look = {
    num,
    level,
    stars,
    soulStars: customStarImg?.length,
    head: icon.slice(-4),
    white: levelColor === Color.WHITE,
  };
  expect([name, look]).toEqual(['凌霄', shown]);
});

test.each<[name: string, record: Partial<EntityRecord>, opened: unknown[]]>([
  ['an own one', { uuid: 'own' }, ['HeroDetailView', 'own']],
  ['one that can be gained', {}, ['HeroPreviewPopup', 41010401]],
  ["somebody else's, or one that is gone", { uuid: 'gone' }, ['HeroPreviewPopup', 41010401]],
])('a tap on a hero: %s', (_, record, opened) => {
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  entityOf(record).showTip();
  const [view, , args] = open.mock.calls[0]! as unknown as [string, number, { hero?: { uuid: string }; code?: number }];
  expect([view, args.hero?.uuid ?? args.code]).toEqual(opened);
});

test('heroes and skins come as rewards and go as costs', () => {
  const reward = { heros: [heroRecord('new')], heroSkins: [{ uuid: 'robe', code: 210409 }] };
  RewardParser.Ins.apply(ProtoCodec.create(SReward, reward), undefined, false);
  expect([HeroModule.Ins.getHero('new')?.code, HeroSkinModule.Ins.getSkinByCode(210409)?.uuid]).toEqual([
    41000401,
    'robe',
  ]);
  RewardParser.Ins.apply(
    undefined,
    ProtoCodec.create(SCost, { heros: ['new'], heroSkins: [{ uuid: 'robe', num: 1 }] }),
  );
  expect([HeroModule.Ins.getHero('new'), HeroSkinModule.Ins.skinByUuid('robe')]).toEqual([undefined, undefined]);
});

test('a reward that the tables lack is left out', () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  const reward = { heros: [{ uuid: 'newer', code: 41009999 }], heroSkins: [{ uuid: 'newer', code: 1 }] };
  expect(RewardParser.Ins.parseReward(ProtoCodec.create(SReward, reward))?.length).toBe(0);
  expect(error).toHaveBeenCalledTimes(2);
});

test('too few heroes are told of in a line, whatever is asked for', () => {
  const show = vi.spyOn(toast, 'show').mockReturnValue();
  EntityFactory.Ins.checkCost([[EntityType.Hero, 41000401, 1]], true, LackTipType.Panel);
  expect(show.mock.calls).toEqual([['凌霄不足']]);
});
