import { beforeEach, expect, test } from 'vitest';
import { filled } from '../../../world/tables/filled';
import { SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { Label } from '../../engine/components/Label';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { openView, troublesOf } from '../../ui/view/testing';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroModelTable } from '../HeroModelTable';
import { HeroTable } from '../HeroTable';
import { HeroSpine } from '../model/HeroSpine';
import { HeroSkinTable } from '../skin/HeroSkinTable';
import { FashionObtainPopup } from './FashionObtainPopup';
import { HeroSkinObtainPopup } from './HeroSkinObtainPopup';
import { ObtainPopup } from './ObtainPopup';
import '../HeroEntity';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));
registerPrefabs(import.meta.glob('../../ui/common/**/*.prefab.ts', { eager: true }));

beforeEach(() => {
  for (const table of [HeroTable, HeroModelTable, HeroSkinTable]) filled<object>(table);
  SummonerSkinTable.parse(`${'\r\n'.repeat(4)}1001\t[[1,5000]]\t\t0\t7\t1\t1\t0`);
});

/** The look's name: its number is the art's business. */
const lookOf = ({ model }: HeroSpine) =>
  HeroModelTable.store
    .getValues()
    .toArray()
    .find(({ spine }) => model === `model/${spine}/${spine}`)?.name;

type Window = ObtainPopup | HeroSkinObtainPopup | FashionObtainPopup;

/** What the window says, once everybody has landed. */
function shownIn(window: Window): unknown[] {
  clock.advance(6);
  const texts = window.g('attrs').getComponentsInChildren(Label);
  const badge = window.getElm('badge')?.getComponent(GameSprite)?.source;
  return [
    window.c('heroName', Label).string,
    lookOf(window.c('model', HeroSpine)),
    badge?.replace(/.*\//, ''),
    texts.map(({ string }) => string).join(' '),
    window.c('effect', SpinePlayer).action,
  ];
}

test('a hero is presented with its four main attributes, a skin or fashion with all that it gives', () => {
  expect(shownIn(openView(ObtainPopup, { code: 41000401 }))).toEqual([
    '凌霄',
    '凌霄',
    'badge_6',
    '攻击 120 生命 1000 防御 60 速度 102',
    'idle6_2',
  ]);
  expect(shownIn(openView(HeroSkinObtainPopup, { heroCode: 41000409, skinCode: 210206 }))).toEqual([
    '白芷·春山',
    '白芷·春山',
    'badge_4',
    '攻击 +2% 生命 +2%',
    'idle4_2',
  ]);
  expect(shownIn(openView(FashionObtainPopup, { id: 1001 }))).toEqual([
    '青衫',
    '青衫',
    undefined,
    '攻击 +50',
    'idle7_2',
  ]);
});

test('a common hero is presented as one of the lowest tier', () => {
  expect(shownIn(openView(ObtainPopup, { code: 41000001 }))).toEqual(expect.arrayContaining(['badge_4', 'idle4_2']));
});

test('nobody closes it before the hero has landed or two seconds have passed', () => {
  const closable = (window: Window) => [window.closeOnMaskTap, window.g('closeBtn').active];
  const popup = openView(ObtainPopup, { code: 41000401 });
  expect(closable(popup)).toEqual([true, true]);
  popup.reopen(popup.args);
  clock.advance(0.4);
  expect(closable(popup)).toEqual([false, false]);
  clock.advance(0.3);
  expect(closable(popup)).toEqual([true, true]);
  tap({ x: 20, y: 20 });
  clock.advance(0.5);
  expect(popup.isOpen).toBe(false);
  // Here the light comes first; without its skeleton it takes five seconds.
  const skin = openView(HeroSkinObtainPopup, { heroCode: 41000409, skinCode: 210409 });
  skin.c('effect', SpinePlayer).clear();
  skin.reopen(skin.args);
  const steps = [1.9, 0.2, 2.8, 0.9].map(seconds => {
    clock.advance(seconds);
    return closable(skin);
  });
  expect(steps).toEqual([
    [false, false],
    [true, false],
    [true, false],
    [true, true],
  ]);
});

test.each(['ObtainPopup', 'HeroSkinObtainPopup', 'FashionObtainPopup'])('%s leaves nothing behind', name => {
  expect(troublesOf(name)).toEqual([]);
});
