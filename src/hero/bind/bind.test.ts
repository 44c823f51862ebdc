/*
 * Plays binding and unbinding through the real windows of a headless game. `enterGame()` yields
 * the player on the world's side, taps on named nodes drive the client, and `clock.advance()` lets
 * replies and effects happen. `line.delay` makes replies late for the tests about timing. Toasts
 * are caught in `said`, which starts empty for each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Equipment } from '../../../world/game/equip/equip';
import { Heroes } from '../../../world/game/hero/heroes';
import type { Player } from '../../../world/game/server/Player';
import { line } from '../../../world/game/server/testing';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame, ingotsOf } from '../../testing';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroGradePanel } from '../growth/HeroGradePanel';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import type { HeroVoidBindView } from './HeroVoidBindView';
import type { VoidBindCell, VoidPartner } from './VoidBindCell';

let player: Player;
let said: string[];
beforeEach(() => {
  player = enterGame();
  said = [];
  vi.spyOn(toast, 'show').mockImplementation(text => void said.push(text));
});

const hero = (kind: number) => HeroModule.Ins.heroOfKind(kind)!;
const onTop = () => UIMgr.Ins.getTopView(ViewLayerType.Window)!;
/**
 * Looks the node up in whichever window is on top at that moment, so the same name can reach
 * different windows as a test goes on. The wait afterwards lets the tap take effect.
 */
function tapOn(name: string, seconds = 1): void {
  tap(onTop().g(name));
  clock.advance(seconds);
}

/** By the void hero's own window. */
function openBinding(): HeroVoidBindView {
  openView(HeroGradePanel, { myHeroUuid: hero(801).uuid });
  tapOn('voidBtn');
  return onTop() as HeroVoidBindView;
}

const partners = () => onTop().c('partners', ScrollListView<VoidBindCell>);
const rows = () => partners().items.map(row => (row as VoidPartner).hero.uuid);
/**
 * Rows are matched by uuid, since the order of the list changes: a bound partner moves to the
 * front.
 */
function choose(kind: number): void {
  tap(partners().getCellNode(rows().indexOf(hero(kind).uuid))!);
  clock.advance(0.1);
}

test('a void hero is bound and set free again: the price is paid once, and nobody loses levels or equipment', () => {
  const standing = () => {
    // Heroes with a place in the formation are left out; level and number of equipped pieces are
    // read from the world, not from the client.
    const heroes = player.get(Heroes).all.filter(({ pos }) => !pos);
    return heroes.map(({ uuid, level }) => [level, player.get(Equipment).ofHero(uuid).length]);
  };
  const before = { standing: standing(), ingots: ingotsOf(player) };
  const view = openBinding();
  // Until a partner is chosen, the add button stands in for the main one.
  expect(['mainBtn', 'btn_add'].map(name => view.g(name).active)).toEqual([false, true]);
  choose(109);
  expect(['mainBtn', 'btn_add'].map(name => view.g(name).active)).toEqual([true, false]);
  // The spy lets calls through, so the preview still gets its real answer.
  const ask = vi.spyOn(HeroProxy.Ins, 'previewVoidBind');
  // The preview is opened twice, first cancelled and then confirmed, yet it may be requested just
  // once.
  for (const answer of ['cancelBtn', 'confirmBtn']) {
    tapOn('mainBtn');
    expect(onTop().name).toBe('VoidBindPreviewPopup');
    tapOn(answer, 0.3);
  }
  expect([ask.mock.calls.length, hero(801)]).toMatchObject([1, { boundHeroUuid: hero(109).uuid, level: 5 }]);
  // Long enough for the binding effect to end, after which the result opens.
  clock.advance(9);
  expect(onTop().name).toBe('VoidBindSkillPopup');
  UIMgr.Ins.close('VoidBindSkillPopup');
  clock.advance(1);
  expect([view.c('mainBtn', ColorBtn).string, rows()[0]]).toEqual(['解除绑定', hero(109).uuid]);
  // Neither choice is accepted: 109 is the bound partner already, and 401 stands in the formation.
  choose(109);
  choose(401);
  expect(said).toEqual(['该灵将已被绑定', '该灵将已上阵']);

  tapOn('mainBtn');
  tapOn('unbindBtn');
  tapOn('confirmBtn', 9);
  expect([onTop().name, hero(801).boundHeroUuid]).toEqual(['VoidBindSkillPopup', '']);
  // Adding 100 back must give the first balance, so binding and unbinding together cost 100: 1000
  // ingots would have become 900.
  expect({ standing: standing(), ingots: ingotsOf(player) + 100 }).toEqual(before);
});

test('closed before its effect ends, the window presents nothing and comes back with a live button', () => {
  const view = openBinding();
  choose(109);
  tapOn('mainBtn');
  // After 0.3 seconds the effect is still running, and the button is locked meanwhile.
  tapOn('confirmBtn', 0.3);
  expect(view.c('mainBtn', ColorBtn).locked).toBe(true);
  view.close();
  clock.advance(9);
  expect(UIMgr.Ins.isOpen('VoidBindSkillPopup')).toBe(false);
  // The grade panel is on top again. That the main button now opens the unbinding shows that the
  // binding itself went through.
  tapOn('voidBtn');
  tapOn('mainBtn');
  expect(onTop().name).toBe('VoidUnbindPopup');
});

test('a late preview shows only whom the player still wants', () => {
  // An empty formation keeps the "already placed" refusal out of the way; the client learns of it
  // through the new hero list.
  player.get(Heroes).arrange([]);
  HeroProxy.Ins.requestHeroList();
  const view = openBinding();
  // Set after the window has opened, so that just the preview is slow.
  line.delay = 2;
  choose(109);
  tapOn('mainBtn', 0.5);
  // The choice moves to 301 half a second after the preview of 109 was asked for, before its
  // answer is in. That answer must then open nothing.
  choose(301);
  clock.advance(5);
  expect(onTop()).toBe(view);
  tapOn('mainBtn', 5);
  expect(onTop().args).toMatchObject({ partnerUuid: hero(301).uuid, newInfo: { level: 15 } });
});

test('a tap while the binding is under way leaves nothing below its result', () => {
  openBinding();
  choose(109);
  tapOn('mainBtn');
  line.delay = 2;
  tapOn('confirmBtn', 0.7);
  // The preview has closed but the answer is still on its way, so this tap lands on the binding
  // window itself.
  tapOn('mainBtn', 9);
  expect(onTop().name).toBe('VoidBindSkillPopup');
  UIMgr.Ins.close('VoidBindSkillPopup');
  clock.advance(1);
  // Closing the result must uncover the binding window directly, with no other popup in between.
  expect(onTop().name).toBe('HeroVoidBindView');
});
