import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { Heroes, type KeptHero } from '../../../world/game/hero/heroes';
import type { Player } from '../../../world/game/server/Player';
import { tableText } from '../../../world/tables/packTables';
import { BagModule } from '../../bag/BagModule';
import { BagProxy } from '../../bag/BagProxy';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Hero } from '../../net/records/Hero';
import { NetSession } from '../../net/session/NetSession';
import { enterGame } from '../../testing';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { StarBar } from '../../ui/common/item/StarBar';
import { UIMgr } from '../../ui/view/UIMgr';
import type { AnyView } from '../../ui/view/ViewRegistry';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { HeroSkillTable } from './HeroSkillTable';
import type { HeroStarSuccessPopup } from './HeroStarSuccessPopup';
import type { UniversalMaterialPopup } from './UniversalMaterialPopup';

let player: Player;
const hero = (): Hero => HeroModule.Ins.heroOfKind(401)!;
const shards = () => BagModule.Ins.itemCount(30800401);
const SHARDS = 30800401;
const TEA = 30000156;
const UNIVERSAL = 30801050;

beforeEach(() => {
  player = enterGame();
});

/** 凌霄 as the world keeps it, and what the player has for it. */
function grown(fields: Partial<KeptHero>, items: Record<number, number> = {}): Hero {
  Object.assign(player.get(Heroes).ofKind(401)!, fields);
  for (const [code, num] of Object.entries(items)) player.get(Bag).add(Number(code), num);
  HeroProxy.Ins.requestHeroList();
  BagProxy.Ins.requestBag();
  return hero();
}

function open(name: string, args: object = { myHeroUuid: hero().uuid }): AnyView {
  UIMgr.Ins.open(name, ViewLayerType.Window, args);
  clock.advance(1);
  return UIMgr.Ins.getView(name)!;
}

const tapOn = (view: AnyView, name: string, seconds = 1) => {
  tap(view.g(name));
  clock.advance(seconds);
};
/** The window that the player sees now. */
const onTop = () => UIMgr.Ins.getTopView(ViewLayerType.Window)!;
const textsIn = (view: AnyView, name: string) =>
  view
    .g(name)
    .getComponentsInChildren(Label)
    .filter(({ node, string }) => node.activeInHierarchy && string)
    .map(({ string }) => string)
    .join(' ');

test('a hero that is due for its grade gets it, and is celebrated', () => {
  const panel = open('HeroGradePanel');
  tapOn(panel, 'levelBtn');
  const offer = onTop();
  const rows = '品阶： 0 1 等级上限： 20 40 攻击： 804 844 生命： 7331 7697 防御： 393 413 速度： 113 113';
  expect([offer.name, textsIn(offer, 'rows'), offer.g('newSkill').active]).toEqual([
    'HeroGradeResultPopup',
    rows,
    true,
  ]);
  tapOn(offer, 'costBtn', 2);
  const success = onTop();
  expect([success.name, hero().sectionLevel]).toEqual(['HeroGradeSuccessPopup', 1]);
  expect(textsIn(success, 'rows')).toMatch(/^等级上限： 20 40 攻击： 804 844/);
  expect(textsIn(panel, 'levelBtn')).toBe('x6010 升10级');
});

test('a void hero grows with whom it is bound to', () => {
  grown({ level: 15 });
  const voidHero = () => HeroModule.Ins.heroOfKind(801)!;
  HeroProxy.Ins.voidBind({ voidHeroUuid: voidHero().uuid, boundHeroUuid: hero().uuid });
  const panel = open('HeroGradePanel', { myHeroUuid: voidHero().uuid });
  expect(textsIn(panel, 'who')).toBe('战士 Lv.15');
  tapOn(panel, 'levelBtn');
  expect([hero().level, voidHero().level, textsIn(panel, 'who')]).toEqual([20, 20, '战士 Lv.20']);
});

test("no hero passes the player's own grade, whatever they can pay", () => {
  const said = vi.spyOn(toast, 'show');
  const offer = open('HeroGradeResultPopup', [{ heroPB: grown({ level: 60, sectionLevel: 2 }) }]);
  tapOn(offer, 'costBtn');
  expect([said.mock.calls.flat(), hero().sectionLevel, onTop().name]).toEqual([
    [expect.stringMatching('唤灵师')],
    2,
    'HeroGradeResultPopup',
  ]);
});

test('a new star flies to its place, and only then a tap closes the window; two quick taps pay once', () => {
  grown({ code: 41010401 }, { [SHARDS]: 70 });
  const panel = open('HeroStarUpPanel');
  expect(textsIn(panel, 'material')).toBe('凌霄碎片 70/20');
  for (let i = 0; i < 2; i++) tapOn(panel, 'starBtn', 0);
  expect([hero().code, shards()]).toEqual([41040401, 50]);
  const success = onTop() as HeroStarSuccessPopup;
  const star = () => success.c('star3', GameSprite).node.scaleX;
  clock.advance(0.9);
  expect([success.name, star(), success.closeOnMaskTap]).toEqual(['HeroStarSuccessPopup', 0, false]);
  clock.advance(1);
  const count = (row: string) => success.c(row, StarBar).stars.filter(({ node }) => node.active).length;
  expect([star(), success.closeOnMaskTap, count('oldStars'), count('newStars')]).toEqual([1, true, 1, 4]);
});

/** With rows for the first step of the awakening only. */
const cutAwakenings = () => {
  const rows = tableText('HeroSkillTable').split('\r\n');
  HeroSkillTable.parse(rows.filter((row, i) => i < 4 || row.split('\t')[2] === '1').join('\r\n'));
};

test.each<[hero: string, fields: Partial<KeptHero>, part: string, preview: boolean, prepare?: () => void]>([
  ['with the stars for an awakening', { code: 41260401 }, 'awakenPart', true],
  ['that has awakened', { code: 41260401, awakeLevel: 1 }, 'starPart', true],
  ['that lacks the stars', { code: 41100401 }, 'starPart', false],
  ['with all awakenings', { code: 41400401, awakeLevel: 4 }, 'starPart', false],
  ['whose next awakening nobody has made', { code: 41400401, awakeLevel: 1 }, 'starPart', false, cutAwakenings],
])('stars or awakening: a hero %s', (_, fields, part, preview, prepare) => {
  prepare?.();
  grown(fields);
  const panel = open('HeroStarUpPanel');
  expect(['starPart', 'awakenPart', 'previewBtn'].filter(name => panel.g(name).active)).toEqual(
    preview ? [part, 'previewBtn'] : [part],
  );
});

test('an awakening is celebrated with the skill that has changed', () => {
  grown({ code: 41260401 }, { [TEA]: 25 });
  const panel = open('HeroStarUpPanel');
  expect(textsIn(panel, 'awakenPart')).toMatch(/^剑破九霄 剑破九霄·觉醒 攻击 \+5% 生命 \+5% .*x20 觉醒$/);
  tapOn(panel, 'awakenBtn', 2);
  expect([hero().awakeLevel, BagModule.Ins.itemCount(TEA), onTop().name]).toEqual([1, 5, 'AwakeResultPopup']);
  expect(onTop().args).toMatchObject({ heroId: hero().uuid, curAwakeLevel: 1, newSkill: { code: 4015 } });
  expect(panel.g('starPart').active).toBe(true);
});

test('at the last star there is nothing to pay, and the spare shards are shown', () => {
  grown({ code: 41400401, awakeLevel: 4 }, { [SHARDS]: 7 });
  const panel = open('HeroStarUpPanel');
  const parts = ['nextCard', 'material', 'starBtn', 'spare', 'fullLabel'];
  const shown = () => parts.filter(name => panel.g(name).active);
  expect([shown(), textsIn(panel, 'spareNum')]).toEqual([['spare'], '7']);
});

test.each([
  ['fills what is missing', 4, 20, 6, 10],
  ['as far as it reaches', 0, 5, 5, 5],
  ['one at least, when nothing is missing', 10, 5, 1, 11],
  ['nothing there: the window only closes', 4, 0, 0, 4],
])('universal material: %s', (_, owned, universal, num, after) => {
  const bag = player.get(Bag);
  bag.take(UNIVERSAL, bag.count(UNIVERSAL));
  grown({ code: 41000401 }, { [SHARDS]: owned, [UNIVERSAL]: universal });
  const popup = open('UniversalMaterialPopup', { code: 41000401 }) as UniversalMaterialPopup;
  expect(popup.stepper.num).toBe(num);
  tapOn(popup, 'useBtn');
  UIMgr.Ins.close('RewardPopup'); // until then nothing is credited
  expect([shards(), UIMgr.Ins.isOpen('UniversalMaterialPopup')]).toEqual([after, false]);
});

const full = { 1: 12000, 2: 120000, 3: 6000, 4: 600 };
const actions = ['train1Btn', 'train10Btn', 'btn_lv', 'maxLabel', 'material'];

test.each<[hero: string, fields: Partial<KeptHero>, args: object, shown: string[]]>([
  ['in training', {}, {}, ['train1Btn', 'train10Btn', 'material']],
  ['that has trained all', { potentialAttrs: full }, {}, ['btn_lv', 'material']],
  [
    'at the end',
    { potentialLevel: 3, potentialAttrs: { 1: 18000, 2: 180000, 3: 9000, 4: 900 } },
    {},
    ['maxLabel', 'material'],
  ],
  ["of somebody else's", {}, { noSelf: true }, []],
  ['in the window of its void partner', {}, { fromVoid: true }, []],
])('what can be done for the potential of a hero %s', (_, fields, args, shown) => {
  const trained = grown({ code: 41400401, transformLevel: 6, potentialLevel: 2, ...fields });
  const panel = open('HeroPotentialPanel', { hero: trained, ...args });
  expect(actions.filter(name => panel.g(name).active)).toEqual(shown);
});

test('a training shows for three seconds what it has brought', () => {
  const trained = grown({ code: 41400401, transformLevel: 6 }, { [SHARDS]: 12 });
  const panel = open('HeroPotentialPanel', { hero: trained });
  const first = () => textsIn(panel, 'attr');
  tapOn(panel, 'train1Btn');
  expect(first()).toBe('攻击 600/ 6000 +600');
  tapOn(panel, 'train10Btn', 2.9);
  expect([first(), shards()]).toEqual(['攻击 6000/ 6000 MAX', 2]);
});

test('without the material for a training, the player is offered universal material', () => {
  const trained = grown({ code: 41400401, transformLevel: 6 }, { [SHARDS]: 4 });
  tapOn(open('HeroPotentialPanel', { hero: trained }), 'train10Btn');
  expect([onTop().name, shards()]).toEqual(['UniversalMaterialPopup', 4]);
  expect(onTop().args).toEqual({ code: 41400401, targetItem: [3, SHARDS, 10], action: '培养' });
});

test('with everything trained, a hero reaches the next level of its potential', () => {
  const potentialAttrs = { 1: 6000, 2: 60000, 3: 3000, 4: 300 };
  const trained = grown({ code: 41400401, transformLevel: 6, potentialAttrs }, { [SHARDS]: 20 });
  tapOn(open('HeroPotentialPanel', { hero: trained }), 'btn_lv');
  const rows = /^品阶： 1 2 攻击上限： 6000 12000 .* 攻击： 0% 3% 生命： 0% 3%$/;
  expect([onTop().name, textsIn(onTop(), 'rows')]).toEqual(['HeroPotentialGradePopup', expect.stringMatching(rows)]);
  tapOn(onTop(), 'costBtn', 2);
  expect([onTop().name, hero().potentialLevel, shards()]).toEqual(['HeroPotentialSuccessPopup', 2, 0]);
  expect(textsIn(onTop(), 'rows')).toMatch(rows);
});

test.each<[panel: string, button: string, fields: Partial<KeptHero>]>([
  ['HeroGradePanel', 'levelBtn', { level: 15 }],
  ['HeroStarUpPanel', 'starBtn', { code: 41010401 }],
  ['HeroStarUpPanel', 'awakenBtn', { code: 41260401 }],
  ['HeroPotentialPanel', 'train1Btn', { code: 41400401, transformLevel: 6 }],
])(
  '%s: while the answer to %s is out, a tap sends nothing; when it is lost, the button works again',
  (name, button, fields) => {
    const asked = grown(fields, { [SHARDS]: 99, [TEA]: 99 });
    const panel = open(name, name === 'HeroPotentialPanel' ? { hero: asked } : undefined);
    const send = vi.spyOn(NetSession.Ins['socket']!, 'send').mockReturnValue();
    const sent = () => send.mock.calls.length;
    for (let i = 0; i < 2; i++) panel.c(button, ColorCostBtn).emit(TouchEventType.Click);
    expect(sent()).toBe(1);
    clock.advance(8);
    send.mockClear();
    panel.c(button, ColorCostBtn).emit(TouchEventType.Click);
    expect(sent()).toBe(1);
  },
);
