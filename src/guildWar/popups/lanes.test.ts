/*
 * Tests the route popup and the rocket popup of the guild war through real taps on their nodes. A
 * fresh game is entered before each test, with the player at the head of a guild. The popups are
 * then opened and pressed, while direct calls to the proxy play the part of other officers.
 * Results are read back from the module, the popup texts and the recorded toasts. The clock has to
 * be advanced by hand before delayed effects can be seen.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Membership } from '../../../world/game/guild/Guilds';
import type { Player } from '../../../world/game/server/Player';
import { veteran } from '../../../world/states/veteran';
import { DataReload } from '../../boot/session/DataReload';
import { hearToasts } from '../../core/open/testing';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { GuildPosition } from '../../guild/GuildEnum';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GuildWarPhase, LaneType, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import { GuildWarProxy } from '../GuildWarProxy';
import { GuildWarRocketPopup } from './GuildWarRocketPopup';
import { GuildWarRoutePopup } from './GuildWarRoutePopup';
import { press, textsOf } from './testing';

const { Adjust, Lock } = GuildWarPhase;

let told: unknown[];
let player: Player;
/** The player leads a guild. */
beforeEach(() => {
  told = hearToasts();
  player = enterGame(veteran);
});

const war = () => GuildWarModule.Ins;
/**
 * Role ids in the order of the lane, first position first. A lane without a route gives an empty
 * list, so the tests can compare without a check.
 */
const onLane = (lane: LaneType) =>
  war()
    .getRoute(lane)
    ?.units?.map(({ role }) => role!.roleId) ?? [];
const { Top, Mid } = LaneType;

const openLane = (lane: LaneType) => openView(GuildWarRoutePopup, { route: war().getRoute(lane)! });
/** One a row, from the top; nothing where it is hidden. */
const buttons = (view: GuildWarRoutePopup, name: string) =>
  [...view['list'].cells]
    .sort((a, b) => a.index - b.index)
    .map(({ node }) => node.children.find(child => child.name === name && child.active));
const offers = (view: GuildWarRoutePopup) => textsOf(view.g('menu'));
/**
 * Matches an offer's text to its node by position. This holds as long as each active child of the
 * menu shows exactly one text.
 */
const choose = (view: GuildWarRoutePopup, offer: string) =>
  press(view.g('menu').children.filter(({ active }) => active)[offers(view).indexOf(offer)]!);

test('officers change the order of a lane, and send its members to another one', () => {
  GuildWarProxy.Ins.enroll();
  const view = openLane(Mid);
  const [first, second, ...others] = onLane(Mid) as [number, number];
  expect(buttons(view, 'up_btn')[0]).toBeUndefined();
  // The second row moves up, so the first two members change places and the others stay where they
  // are.
  press(buttons(view, 'up_btn')[1]!);
  expect(onLane(Mid)).toEqual([second, first, ...others]);

  // The top row now belongs to the member who was second at the start; that is why Top is expected
  // to include them below.
  press(buttons(view, 'dispatchBtn')[0]!);
  expect(offers(view)).toEqual(['派往上路', '派往下路']);
  choose(view, '派往上路');
  expect([onLane(Mid), onLane(Top).includes(second), view.c('countLb', GameLabel).string]).toEqual([
    [first, ...others],
    true,
    `${others.length + 1} / 15`,
  ]);
  // The popup is open in the Adjust phase. Going on to Lock must close it, as the order can no
  // longer be changed there.
  GuildWarModule.Ins.emit(GuildWarModuleEventType.PhaseChanged, Adjust, Lock);
  clock.advance(1);
  expect(view.isShown).toBe(false);
});

test('nobody else is sent away when another officer moves members meanwhile', () => {
  const view = openLane(Mid);
  const [first, second, third] = onLane(Mid) as [number, number, number];
  press(buttons(view, 'dispatchBtn')[0]!);
  // The menu is open for the first member. Moving the third to position 2 leaves that member in
  // the top row, so both offers stay.
  GuildWarProxy.Ins.reorder({ roleId: third, position: 2 });
  expect(offers(view)).toHaveLength(2);
  // Position 1 pushes the first member down a row. The menu must then be empty, or a choice could
  // hit whoever stands in the top row now.
  GuildWarProxy.Ins.reorder({ roleId: third, position: 1 });
  expect([onLane(Mid).slice(0, 3), offers(view)]).toEqual([[third, first, second], []]);
});

test('who is no officer can only send themselves', () => {
  // The rank is changed in the world's guild, and the reload after it brings it to the client.
  // Without the reload the client would still take the player for the leader.
  player.get(Membership).guild!.members.set(player.roleId, GuildPosition.Elder);
  new DataReload().start(true);
  GuildWarProxy.Ins.enroll();
  // The test doesn't rely on which lane enrolling picks; it looks for the one that holds the
  // player.
  const lane = lanes.find(each => onLane(each).includes(player.roleId))!;
  const view = openLane(lane);
  // Role ids of the rows that show the named button. It works because the buttons are sorted by
  // row and so line up with the lane's order.
  const able = (name: string) => onLane(lane).filter((_, i) => buttons(view, name)[i]);
  expect([able('up_btn'), able('dispatchBtn')]).toEqual([[], [player.roleId]]);
});

// ---------------------------------------------------------------- the rocket

const openRocket = () =>
  openView(GuildWarRocketPopup, { lanePositions: lanes.map(lane => ({ x: 150 * lane, y: 600 })) });
/**
 * The dialog must already be open, otherwise the lookup fails.
 */
const answer = (button: string) => press(UIMgr.Ins.getView('CommonTipsDialog')!.g(button));

test('an officer launches the rocket over a lane, and sees it rise', () => {
  const view = openRocket();
  press(view.g('target_Mid'));
  expect(textsOf(UIMgr.Ins.getView('CommonTipsDialog')!.root)).toContain('确定发射火箭，侦查敌方中路？');
  // Cancelling must leave the popup usable, so the same target is pressed again afterwards.
  answer('cancelBtn');
  press(view.g('target_Mid'));
  // A plain tap, since press would advance the clock by a whole second. Only 0.1 seconds may pass
  // for the rocket to be seen while it rises.
  tap(UIMgr.Ins.getView('CommonTipsDialog')!.g('confirmBtn'));
  clock.advance(0.1);
  expect([war().zmInfo?.route?.[0]?.index, view.isShown, view.g('launch').active]).toEqual([Mid, true, true]);
  clock.advance(6);
  expect([view.isShown, war().rocketPending, told]).toEqual([false, false, []]);
});

test('when another officer was quicker, no second rocket is launched', () => {
  const view = openRocket();
  press(view.g('target_Top'));
  // Launched past the popup, as if by another officer, while the player's own question is still
  // unanswered.
  GuildWarProxy.Ins.useRocket({ index: Mid });
  clock.advance(1);
  expect([view.isShown, told]).toEqual([false, ['火箭已使用']]);
  // The spy is set only after the other officer's launch, so it would count just a call made by
  // the late confirmation.
  const launch = vi.spyOn(GuildWarProxy.Ins, 'useRocket');
  answer('confirmBtn');
  expect(launch).not.toHaveBeenCalled();
});
