import { beforeEach, expect, test, vi } from 'vitest';
import { heroSkins } from '../../../world/game/hero/heroSkins';
import type { Player } from '../../../world/game/server/Player';
import { answerNext } from '../../../world/game/server/testing';
import { give } from '../../../world/game/things';
import { EntityType } from '../../data/EntityType';
import { HeroClass } from '../../data/HeroClass';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { TabBar } from '../../ui/widgets/TabBar';
import { codeOfKind } from '../growth/heroRules';
import { HeroModule } from '../HeroModule';
import { HandbookInfo, HeroCollectEntry, HeroKindEntry } from '../HeroMsg';
import { HeroSkinProxy } from '../skin/HeroSkinProxy';
import { fillTables } from '../testing';
import { FashionAttrPopup } from './FashionAttrPopup';
import { type HandbookFace, HandbookState } from './HandbookLine';
import { HandbookRewardView } from './HandbookRewardView';
import type { HandbookStars } from './HandbookStarRow';
import { HandbookView } from './HandbookView';
import { HeroPreviewPopup } from './HeroPreviewPopup';
import { HeroSkinAttrPopup } from './HeroSkinAttrPopup';
import { heroLine } from './heroLine';
import { nextStarReward } from './starReward';

let player: Player;

/** The cells in sight. */
function cellsOf(view: HandbookView) {
  clock.advance(0.3);
  return view['list'].items.flatMap((_, i) => view['list'].getCellComponent(i) ?? []);
}
const namesIn = (view: HandbookView) =>
  cellsOf(view).map(({ nameLabel, btnGet }) => `${nameLabel.string} ${btnGet.string}`);
const cellOf = (view: HandbookView, name: string) => cellsOf(view).find(({ nameLabel }) => nameLabel.string === name)!;
const flying = (view: HandbookView) => view['flight']['flying'].size;

beforeEach(() => {
  player = enterGame();
});

// ---------------------------------------------------------------- the window

test('what can be activated comes first, then the best; the rest is what the player lacks', () => {
  const view = openView(HandbookView);
  expect(namesIn(view)).toEqual([
    '无相 激活',
    '青蝉 激活',
    '凌霄 已激活',
    '白芷 已激活',
    '紫霄 已激活',
    '寒江 已激活',
    '九霞 未获得',
    '虚白 未获得',
    '石破军 未获得',
    '墨刃 未获得',
    '阿木 未获得',
  ]);
});

test('a hero is activated where it stands: its points fly to the rewards, and the dots go out', () => {
  const view = openView(HandbookView);
  const dots = () => view['filters'].items.flatMap(({ redDot, data }) => (redDot.active ? data!.index : []));
  const points = HeroModule.Ins.starExp;
  expect(dots()).toEqual([HeroClass.Pastor, HeroClass.Shooter]);
  tap(cellOf(view, '无相').btnGet.node);
  expect([HeroModule.Ins.starExp - points, flying(view), UIMgr.Ins.isShown('HeroPreviewPopup')]).toEqual([3, 3, false]);
  tap(cellOf(view, '无相').btnGet.node); // nothing is left to do
  tap(cellOf(view, '九霞').btnGet.node);
  expect(namesIn(view).slice(0, 3)).toEqual(['无相 已激活', '青蝉 激活', '凌霄 已激活']);
  tap(cellOf(view, '青蝉').btnGet.node);
  expect([HeroModule.Ins.starExp - points, dots()]).toEqual([4, []]);
  clock.advance(2);
  expect(flying(view)).toBe(0);
});

test('who closes the handbook leaves no points in the air', () => {
  const view = openView(HandbookView);
  tap(cellOf(view, '无相').btnGet.node);
  UIMgr.Ins.close('HandbookView');
  clock.advance(1);
  expect(flying(view)).toBe(0);
});

test('a class shows its heroes, and a second tap all of them; one line of skins is always chosen', () => {
  const view = openView(HandbookView);
  const filter = (index: number) => tap(view['filters'].items[index]!.node);
  const tally = () => view['points']['tally'].string;
  filter(1);
  expect([namesIn(view), tally()]).toEqual([['寒江 已激活', '石破军 未获得'], '灵将收集:  6/11']);
  clock.advance(1);
  filter(1);
  expect([namesIn(view).length, view['filters'].selectedIndex]).toEqual([11, TabBar.NONE]);
  tap(view['tabs'].items[2]!.node);
  expect([namesIn(view).length, tally()]).toEqual([6, '灵将皮肤收集:  0/6']);
  filter(1);
  filter(1);
  expect([namesIn(view).slice(0, 2), tally()]).toEqual([['青衫 激活', '日月同辉袍 未获得'], '主角时装收集:  1/8']);
});

test('when everything is loaded anew, the player stays where they are', () => {
  const view = openView(HandbookView);
  tap(view['tabs'].items[2]!.node);
  tap(view['filters'].items[1]!.node);
  view.redraw();
  expect(view['points']['tally'].string).toBe('主角时装收集:  1/8');
  view.close();
  expect(openView(HandbookView)['points']['tally'].string).toBe('灵将收集:  6/11');
});

test('skins are activated too; a refusal changes nothing', () => {
  give(player, [[EntityType.HeroSkin, 210206, 1]]);
  HeroSkinProxy.Ins.requestInfo();
  const view = openView(HandbookView);
  tap(view['tabs'].items[2]!.node);
  answerNext(heroSkins, 'activateSkinBook', { err: 1 });
  tap(cellOf(view, '白芷·春山').btnGet.node);
  expect([namesIn(view)[0], flying(view)]).toEqual(['白芷·春山 激活', 0]);
  tap(cellOf(view, '白芷·春山').btnGet.node);
  expect([namesIn(view)[0], flying(view)]).toEqual(['白芷·春山 已激活', 2]);
  tap(view['filters'].items[1]!.node);
  tap(cellOf(view, '青衫').btnGet.node);
  expect(namesIn(view)[0]).toBe('青衫 已激活');
});

test('a tap on a cell tells more', () => {
  const view = openView(HandbookView);
  tap(cellOf(view, '九霞').icon.node);
  expect(UIMgr.Ins.getView(HeroPreviewPopup)!.args).toEqual({ code: 41000409 });
});

// ---------------------------------------------------------------- points and their rewards

test.each<[what: string, starExp: number, claimed: number[], goal: ReturnType<typeof nextStarReward>]>([
  ['nothing is claimed yet', 4, [], { id: 10, points: 4, need: 10, isReached: false }],
  ['the first one waits', 23, [], { id: 10, points: 23, need: 10, isReached: true }],
  ['they count from the last one', 23, [10], { id: 20, points: 13, need: 10, isReached: true }],
  ['in whatever order they were claimed', 23, [20, 10], { id: 35, points: 3, need: 15, isReached: false }],
  ['the last one is claimed', 155, [10, 150], { id: 150, points: 5, need: 10, isReached: false }],
])('points on the way to the next reward: %s', (_, starExp, claimedStarRewards, goal) => {
  HeroModule.Ins.setHandbookInfo(ProtoCodec.create(HandbookInfo, { starExp, claimedStarRewards }));
  expect(nextStarReward()).toEqual(goal);
});

test('the player looks at the next reward, and claims it when it is reached', () => {
  HeroModule.Ins.setStarExp(9);
  const view = openView(HandbookView);
  const { tip, points, claimBtn } = view['points'] as unknown as Record<string, { string: string; node: never }>;
  expect([tip!.string, points!.string]).toEqual(['还差1积分可获得奖励', '积分:9/10']);
  tap(claimBtn!.node);
  expect(UIMgr.Ins.getView('RewardListPopup')!.args).toMatchObject({ tip: '10积分可获得以下奖励' });
  UIMgr.Ins.close('RewardListPopup');
  clock.advance(1);
  const claim = vi.spyOn(HeroModule.Ins, 'refreshHandbook');
  tap(cellOf(view, '无相').btnGet.node);
  tap(claimBtn!.node);
  expect([claim.mock.calls.length, tip!.string.length > 0]).toEqual([1, true]);
});

test('the way up shows how far the player has come', () => {
  HeroModule.Ins.setHandbookInfo(ProtoCodec.create(HandbookInfo, { starExp: 26, claimedStarRewards: [10] }));
  const steps = () => {
    const { items } = openView(HandbookRewardView)['steps'];
    return items.map(({ id, progress, isClaimed, starExp }) => [id, progress, isClaimed, starExp]);
  };
  expect(steps().slice(3)).toEqual([
    [55, 0, false, undefined],
    [35, 0.4, false, 26],
    [20, 1, false, undefined],
    [10, 1, true, undefined],
  ]);
  HeroModule.Ins.setStarExp(999);
  expect(steps()[0]).toEqual([150, 1, false, 999]);
});

// ---------------------------------------------------------------- how far a hero has come

interface Known {
  owned?: number;
  collected?: number[];
  activated?: number[];
  stage?: number;
  claimed?: number[];
}

const { canActive, canUpgrade, actived, locked } = HandbookState;
const star = (initStar: number) => codeOfKind(401, initStar);

test.each<[what: string, known: Known, face: Partial<HandbookFace> & { stars: HandbookStars }]>([
  ['nobody has', {}, { code: 41000401, state: locked, stars: { stars: 0 } }],
  ['is new', { owned: 4, collected: [4] }, { code: 41040401, state: canActive, stars: { stars: 4 } }],
  [
    'has two stars to activate: the lower one comes first',
    { owned: 10, collected: [10, 4, 1], activated: [1] },
    { code: 41040401, state: canUpgrade, points: 5, stars: { stars: 3, blinks: true } },
  ],
  ['is up to date', { owned: 4, collected: [4], activated: [4] }, { state: actived, stars: { stars: 4 } }],
  [
    'has finished its second realm of soul casting',
    { owned: 40, collected: [40], activated: [40], stage: 12, claimed: [6] },
    { state: canUpgrade, quality: 6, stars: { stars: 1, isSoul: true, blinks: true } },
  ],
  [
    'has cast far: it is golden',
    { owned: 40, collected: [40], activated: [40], stage: 30, claimed: [6, 12, 18, 24, 30] },
    { state: actived, quality: 7, stars: { stars: 5, isSoul: true } },
  ],
  [
    'has a star to activate before its realm',
    { owned: 40, collected: [26, 40], activated: [40], stage: 6 },
    { code: 41260401, state: canUpgrade, stars: { stars: 25, blinks: true } },
  ],
])('a hero that %s', (_, { owned, collected = [], activated = [], stage = 0, claimed }, face) => {
  const heroes = HeroModule.Ins;
  heroes.onLogout();
  fillTables();
  if (owned !== undefined) heroes.addHero(ProtoCodec.create(Hero, { uuid: 'it', code: star(owned) }));
  heroes.setCollection(
    collected.map(stars => ProtoCodec.create(HeroCollectEntry, { code: star(stars) })),
    [ProtoCodec.create(HeroKindEntry, { heroKind: 401, transformLevel: stage })],
  );
  const kindRewards = { 401: { claimedLevels: claimed } };
  heroes.setHandbookInfo(ProtoCodec.create(HandbookInfo, { activatedCodes: activated.map(star), kindRewards }));
  expect(heroLine.faceOf(41000401)).toMatchObject(face);
});

test.each<[what: string, stars: HandbookStars, shown: string]>([
  ['stars of one tier', { stars: 7 }, '22'],
  ['a star that opens a tier', { stars: 5, blinks: true }, '2*'],
  ['the very first star', { stars: 0, blinks: true }, '1*'],
  ['the next star of a tier', { stars: 7, blinks: true }, '222*'],
  ['no star', { stars: 0 }, ''],
  ['finished realms', { stars: 1, isSoul: true, blinks: true }, 'ss*'],
])('star row: %s', (_, stars, shown) => {
  const row = cellOf(openView(HandbookView), '凌霄').starRow;
  row.data = stars;
  clock.advance(0.25);
  const seen = row.stars.filter(({ node }) => node.active);
  const text = seen.map(({ source, node }) => /star_(.)/.exec(source)![1] + (node.opacity < 200 ? '*' : ''));
  expect(text.join('')).toBe(shown);
});

// ---------------------------------------------------------------- looking at one

test('a hero is shown as it begins, or fully grown; those whom the tables lack are skipped', () => {
  const heroList = [{ code: 41000109, type: 1 }, { code: 99 }, { code: 41000109 }];
  const view = openView(HeroPreviewPopup, { heroList });
  const shown = () => {
    clock.advance(0.1);
    const attrs = view['attrs'].items.map(({ value }) => Math.round(value! / 100));
    return [view['level'].string, view['power'].string, ...attrs];
  };
  const arrows = () => [view['prevBtn'].node.active, view['nextBtn'].node.active];
  expect([shown(), arrows()]).toEqual([
    ['LV.1', '263', 108, 608, 36, 110],
    [false, true],
  ]);
  tap(view['nextBtn'].node);
  // attack: (108 + 10.8 × 149) × 1.05 for each of six grades
  expect([shown().slice(0, 3), arrows()]).toEqual([
    ['LV.150', '5604', 2301],
    [true, false],
  ]);
});

test('an unknown hero opens nothing', () => {
  UIMgr.Ins.open(HeroPreviewPopup, 3, { code: 99 });
  clock.advance(1);
  expect(UIMgr.Ins.isShown('HeroPreviewPopup')).toBe(false);
});

test('a skin is shown among the others, with what it gives', () => {
  const shownIn = (popup: HeroSkinAttrPopup | FashionAttrPopup) => {
    clock.advance(0.3);
    const details = popup['details'];
    const looks = popup['list'].items.map(({ look }) => look.name).join(' ');
    return [looks, details['lookName'].string, details['attrs'].items.length, details['skillBox'].active];
  };
  const skin = openView(HeroSkinAttrPopup, { skinCode: 220401 });
  const looks = '凌霄 凌霄·霜降 凌霄·归剑 凌霄·焚天';
  expect(shownIn(skin)).toEqual([looks, '凌霄·归剑', 2, true]);
  tap(skin['list'].getCellNode(0)!);
  expect(shownIn(skin)).toEqual([looks, '凌霄', 0, false]);
  const fashion = openView(FashionAttrPopup, { skinCode: 1002 });
  const fashions = '日月同辉袍 紫电袍 月华衣 寒山雪氅 听雨蓑 灯市华裳 采茶衫 青衫';
  expect(shownIn(fashion)).toEqual([fashions, '月华衣', 2, false]);
});
