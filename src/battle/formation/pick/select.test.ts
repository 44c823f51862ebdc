/*
 * Tests the windows through which a hero leaves a team or gives its place to another, by tapping
 * them in a headless game. Before each test the veteran player enters anew and the list of caught
 * toasts is emptied. The tests then open a window, tap rows or buttons and move the clock by hand.
 * What a tap did is read from labels, from which windows are open, from the toasts and from
 * listeners of ReplaceHero.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { veteran } from '../../../../world/states/veteran';
import { toast } from '../../../core/open/toast';
import { FeatureId } from '../../../data/FeatureId';
import { HeroClass } from '../../../data/HeroClass';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroProxy } from '../../../hero/HeroProxy';
import { heroRecord } from '../../../hero/testing';
import { enterGame } from '../../../testing';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { TeamPosItem } from '../board/TeamPosItem';
import { FormationProxy } from '../teams/FormationProxy';
import { HeroActionPopup } from './HeroActionPopup';
import { HeroSelectView } from './HeroSelectView';
import { HeroSwapConfirmView } from './HeroSwapConfirmView';

const func = FeatureId.CanTeam1;
/**
 * The heroes come with enterGame, so this works inside a test and not at the top level. The
 * exclamation mark checks nothing at run time: a kind that the player lacks fails where the result
 * is first used.
 */
const heroOf = (kind: number) => HeroModule.Ins.heroOfKind(kind)!;
let toasts: string[];

beforeEach(() => {
  enterGame(veteran);
  toasts = [];
  toast.show = text => void toasts.push(text);
});

/**
 * The hero to be replaced is kind 401 unless args names another, as the spread comes last. The
 * rows are a snapshot taken at opening, one text per candidate: name, boardPos, then teamNo or a
 * dash.
 */
function open(args: Partial<Parameters<typeof openView<HeroSelectView>>[1] & object> = {}) {
  const view = openView(HeroSelectView, { heroUuid: heroOf(401).uuid, ...args });
  const list = view.c('heroes', ScrollListView<TeamPosItem>);
  const rows = list.items.map(
    ({ hero, boardPos, teamNo }) => `${HeroModule.Ins.heroName(hero.code)} ${boardPos} ${teamNo ?? '-'}`,
  );
  const choose = (uuid: string) => {
    tap(list.getCellNode(list.items.findIndex(({ hero }) => hero.uuid === uuid))!);
    clock.advance(0.1);
  };
  return { view, rows, choose, tip: () => view.g('tip') };
}

test('of a team that belongs to a function, the list begins with who is in its teams', () => {
  const put = (teamId: number, kind: number, pos: number) =>
    FormationProxy.Ins.putHero({ funcId: func, teamId, heroUuid: heroOf(kind).uuid, pos });
  // The calls are out of order, so the expected order can't come from them: it is team 1 position
  // 2, team 1 position 5, then team 2 position 1. Kind 401 holds team 1 position 1, but it is the
  // one being replaced and doesn't lead the rows.
  put(2, 109, 1);
  put(1, 110, 5);
  put(1, 10, 2);
  put(1, 401, 1);
  const team = { teamId: 1, battleTeamModuleId: func };
  expect(open(team).rows.slice(0, 4)).toEqual(['石破军 0 1', '墨刃 0 1', '青蝉 0 2', '九霞 0 -']);
  expect(open({ ...team, battleTeamForceShowDefaultPosImg: true }).rows.slice(0, 3)).toEqual([
    '石破军 2 -',
    '墨刃 5 -',
    '青蝉 1 -',
  ]);
  expect(open({ posFun: () => 4 }).rows.slice(0, 2)).toEqual(['寒江 4 -', '白芷 4 -']);
});

test('other heroes than those of the player can be chosen from, also a void one with a partner among them', () => {
  const [bob, free] = [
    heroRecord('bob', { code: 41000304 }),
    heroRecord('void', { code: 41000801, boundHeroUuid: 'bob', heroClass: HeroClass.Tank }),
  ];
  const heroes = [bob, free];
  // Bob is the one who leaves, so he is missing from the rows, and his partner may come in
  // although the two are bound.
  const { rows, choose, view } = open({
    heroUuid: 'bob',
    heroes,
    heroLookup: uuid => heroes.find(hero => hero.uuid === uuid),
  });
  choose('void');
  expect([rows, view.c('tip', Label).string]).toEqual([['无相 0 -'], '将寒江更换为无相']);
});

test('the partner of somebody in the team is refused, unless the two would change places', () => {
  const [free, partner] = [heroOf(801).uuid, heroOf(304).uuid];
  HeroProxy.Ins.voidBind({ voidHeroUuid: free, boundHeroUuid: partner });
  const { view, choose } = open();
  choose(free);
  tap(view.g('okBtn'));
  // The refused tap leaves nothing chosen, which is why the confirm button then complains as well.
  expect(toasts).toEqual(['与其绑定的灵将已在队伍中', '未选中灵将！']);
  // Here the partner itself makes room, so no third toast comes and the choice counts.
  open({ heroUuid: partner }).choose(free);
  expect([toasts.length, view.g('nobody').active]).toEqual([2, false]);
});

test('whoever has opened the window may do what the player has chosen; an exchange that is not done holds the hero', () => {
  const [onSelect, onRemove, replaced] = [vi.fn(), vi.fn(), vi.fn()];
  // This listens from the start, so the empty list at the end also shows that the rounds with
  // callbacks announced no exchange.
  HeroModule.Ins.on(HeroModuleEventType.ReplaceHero, replaced, replaced);
  const { uuid } = heroOf(109);
  for (const button of ['okBtn', 'removeBtn']) {
    const { view, choose } = open({ onSelect, onRemove });
    choose(uuid);
    tap(view.g(button));
    expect(view.isOpen).toBe(false);
    clock.advance(1);
  }
  // Both rounds choose the hero, yet onSelect has a single call: the remove button passes over the
  // choice.
  expect([onSelect.mock.calls, onRemove.mock.calls.length]).toEqual([[[uuid]], 1]);

  vi.spyOn(HeroModule.Ins, 'checkActivityHold').mockImplementation(held => held === uuid);
  const { view, choose } = open();
  choose(uuid);
  tap(view.g('okBtn'));
  expect([view.isOpen, replaced.mock.calls]).toEqual([false, []]);
});

test('a hero of the team is sent off or replaced from its own window, and who takes its place is confirmed', () => {
  const [ling, shi] = [heroOf(401).uuid, heroOf(10).uuid];
  const replaced = vi.fn();
  HeroModule.Ins.on(HeroModuleEventType.ReplaceHero, (_: unknown, uuids: string[]) => replaced(uuids), replaced);
  const leads = (button: string, name: string) => {
    const view = openView(HeroActionPopup, ling);
    tap(view.g(button));
    clock.advance(1);
    return [view.isOpen, UIMgr.Ins.isOpen(name)];
  };
  expect([leads('removeBtn', 'HeroResetPopup'), leads('replaceBtn', 'HeroSelectView')]).toEqual([
    [false, true],
    [false, true],
  ]);
  for (const button of ['cancelBtn', 'okBtn']) {
    const view = openView(HeroSwapConfirmView, { heroUuid: ling, chosenUuid: shi });
    expect(['currentName', 'chosenName'].map(name => view.c(name, Label).string)).toEqual(['凌霄+3', '石破军+3']);
    tap(view.g(button));
    clock.advance(1);
  }
  // Two rounds but one event, with the leaving hero first and the new one second. The select
  // window that the replace button opened above is gone as well.
  expect([replaced.mock.calls, UIMgr.Ins.isOpen('HeroSelectView')]).toEqual([[[[ling, shi]]], false]);
});
