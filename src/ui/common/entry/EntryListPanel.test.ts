import { beforeEach, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { RedDotKey } from '../../../data/RedDotKey';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { ScrollView } from '../../../engine/components/ScrollView';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import { MainStateEventType } from '../../state/MainStateEventType';
import { MainStateMgr } from '../../state/MainStateMgr';
import { openView, startUI, troublesOf } from '../../view/testing';
import { UIMgr } from '../../view/UIMgr';
import { GameLabel } from '../../widgets/GameLabel';
import { GreyEffect } from '../../widgets/GreyEffect';
import { RedDotMgr } from '../reddot/RedDotMgr';
import { EntryCell } from './EntryCell';
import { EntryListPanel } from './EntryListPanel';
import prefab from './EntryListPanel.prefab';
import { entryPort } from './entryPort';
import type { HubEntry, HubEntryState } from './HubEntry';

registerPrefabs({ 'EntryListPanel.prefab.ts': { default: prefab } });

let say: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  say = vi.spyOn(toast, 'show').mockReturnValue();
});

const entry = (funcId: number, fields: Partial<HubEntry> = {}): HubEntry => ({
  funcId,
  entryName: `${funcId}`,
  ...fields,
});
const listOf = (...entries: HubEntry[]) => ({ title: '悬赏', config: Object.fromEntries(entries.entries()) });

const texts = (node: Node) => node.getComponentsInChildren(GameLabel).map(label => label.string);
const cards = (panel: EntryListPanel) =>
  panel.c('entries', ScrollView).content!.children.filter(card => card.active && card.getComponent(EntryCell));
const names = (panel: EntryListPanel) => cards(panel).map(card => texts(card)[0]);

test('cards stand in their order, also when another one is left out or comes back', () => {
  let blocked = 0;
  const make = (funcId: number, priority: number) => entry(funcId, { priority, isBlock: () => blocked === funcId });
  const panel = openView(EntryListPanel, listOf(make(1, 3), make(2, 1), make(3, 2)));
  const orders = [0, 2, 3, 0].map(funcId => {
    blocked = funcId;
    MainStateMgr.Ins.emit(MainStateEventType.EntryListRefresh);
    return names(panel).join('');
  });
  expect(orders).toEqual(['231', '31', '21', '231']);
});

test('the card of a closed feature is grey and counts down until it opens', () => {
  let isOpen = false;
  const getState = (): HubEntryState =>
    isOpen ? { isOpen, tip1: '已开启', tip2: '第3名' } : { countdown: 3, countdownTitle: '距开启' };
  const [card] = cards(openView(EntryListPanel, listOf(entry(1, { getState }))));
  expect([texts(card!)[1], card!.find('picture')!.getComponent(GreyEffect)!.enabled]).toEqual(['距开启00:00:02', true]);
  isOpen = true;
  clock.advance(4);
  expect([texts(card!).slice(1), card!.find('picture')!.getComponent(GreyEffect)!.enabled]).toEqual([
    ['已开启', '第3名'],
    false,
  ]);
});

test.each<[name: string, state: HubEntryState, tapped: boolean, told: string | undefined]>([
  ['an open feature', { isOpen: true }, true, undefined],
  ['a closed one that wants taps', { tapWhenClosed: true, countdown: 5 }, true, undefined],
  ['one that opens soon', { countdown: 59 }, false, '00:00:59后开启'],
  ['one that opens in days', { countdown: 200000 }, false, '2天7时后开启'],
])('a tap on %s', (_, state, tapped, told) => {
  const onTap = vi.fn();
  tap(cards(openView(EntryListPanel, listOf(entry(1, { onTap, getState: () => state }))))[0]!);
  expect([onTap.mock.calls.length > 0, say.mock.calls[0]?.[0]]).toEqual([tapped, told]);
});

test('a card leaves the red dot of another view alone', () => {
  const button = startUI().getLayerNode(ViewLayerType.Menu)!;
  const isBound = (key: RedDotKey) => RedDotMgr.Ins.isDotAttached(key, button);
  RedDotMgr.Ins.attachDot(RedDotKey.Towers, button);
  openView(EntryListPanel, listOf(entry(1, { redDotKey: RedDotKey.Towers }), entry(2, { redDotKey: RedDotKey.Mail })));
  expect(isBound(RedDotKey.Mail)).toBe(true);
  UIMgr.Ins.close(EntryListPanel);
  clock.advance(0.5);
  expect([isBound(RedDotKey.Towers), isBound(RedDotKey.Mail)]).toEqual([true, false]);
});

test('battles of its features show over it while it is open', () => {
  const resume = vi.spyOn(entryPort, 'resumeBattle');
  const release = vi.spyOn(entryPort, 'releaseBattle');
  openView(EntryListPanel, listOf(entry(1, { battleType: [10, 37] }), entry(2, { battleType: 8 }), entry(3)));
  expect([resume.mock.calls.flat(), release.mock.calls]).toEqual([[10, 37, 8], []]);
  UIMgr.Ins.close(EntryListPanel);
  expect(release.mock.calls.flat()).toEqual([10, 37, 8]);
});

test('it opens where the player left it, and stays where they are when it is drawn anew', () => {
  const args = listOf(...Array.from({ length: 9 }, (_, i) => entry(i + 1)));
  openView(EntryListPanel, args).c('entries', ScrollView).scrollTo(0, 500);
  UIMgr.Ins.close(EntryListPanel, true);
  clock.advance(0.5);
  UIMgr.Ins.open(EntryListPanel, ViewLayerType.Window, args);
  clock.advance(0.02); // a frame, which may take long
  const scroll = UIMgr.Ins.getView(EntryListPanel)!.c('entries', ScrollView);
  expect(scroll.offset().y).toBe(500);
  scroll.scrollTo(0, 200);
  MainStateMgr.Ins.emit(MainStateEventType.EntryListRefresh);
  clock.advance(0.5);
  expect(scroll.offset().y).toBe(200);
});

test('it leaves nothing behind', () => {
  expect(troublesOf('EntryListPanel')).toEqual([]);
});
