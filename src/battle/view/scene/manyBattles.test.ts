/*
 * Plays battles on a clock moved by hand, breaks each off at a chosen moment and checks that the
 * game is as before. The first test compares what is left after sixty battles with what is left
 * after a hundred, so whatever is kept just once is already in the first count. The second logs
 * out during a battle and expects no view, no unit and no battle to remain. Both gather errors in
 * `troubles` instead of stopping at the first one, so a failure lists them together.
 */
import { expect, test, vi } from 'vitest';
import { GameMgr } from '../../../boot/session/GameMgr';
import { gamePort } from '../../../boot/session/gamePort';
import { EventDispatcher } from '../../../core/events/EventDispatcher';
import { PosPool } from '../../../core/pool/PosPool';
import { assetCache } from '../../../engine/assets/assetCache';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import type { Node } from '../../../engine/Node';
import { setErrorReporter } from '../../../engine/report';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { waiting } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { NewBattle } from '../../BattleMsg';
import { BattleModule } from '../BattleModule';
import { BattleSceneMgr } from '../BattleSceneMgr';
import { Arena } from '../testing';

/**
 * Cuts a battle to its first round. `totalRounds` has to agree with the shortened list, and the
 * given `battleData` is copied, not changed.
 */
const firstRound = ({ battleData }: NewBattle) => ({
  battleData: { ...battleData!, rounds: battleData!.rounds!.slice(0, 1), totalRounds: 1 },
});

const isOpen = (...views: string[]) => views.some(view => UIMgr.Ins.isOpen(view));

/** What a player, or the game, may do in the middle of a battle. */
const ways: Record<string, (arena: Arena, uuid: string) => void> = {
  'skips it': arena => arena.scene.ctrl['onSkip'](),
  'closes its window': () => UIMgr.Ins.close('BattleView'),
  'closes all windows': () => UIMgr.Ins.closeWindows(),
  'leaves it': (_arena, uuid) => BattleSceneMgr.Ins.closeBattle(uuid),
  'goes to another tab': () => MainStateMgr.Ins.emit(MainStateEventType.StateChanged, 1),
  'skips it, and watches it again': arena => {
    // The first pass skips the battle, starts the replay half a second later from the result
    // window and lets it run for two seconds; the second pass skips that replay and starts no
    // other.
    for (let i = 0; i < 2; i++) {
      arena.scene.ctrl['onSkip']();
      clock.advance(0.5);
      if (!i) UIMgr.Ins.callView('BattleResultView', 'replay');
      clock.advance(2);
    }
  },
};

/** Some effects wait for a minute, and then others. What each sixth of forty battles leaves is more. */
const FEW = 4;

/**
 * The sum begins at 1 for the node itself, so a root with two leaves gives 3.
 */
const countNodes = (node: Node): number => node.children.reduce((sum, child) => sum + countNodes(child), 1);

test('a hundred battles, each left at another moment, leave the home screen as it was and nothing behind', () => {
  // Notes each dispatcher on which `on` is called. It has to be in place before the arena is made,
  // or early subscriptions would be missed.
  const subscriptions = vi.spyOn(EventDispatcher.prototype, 'on');
  const troubles: string[] = [];
  const arena = new Arena();
  setErrorReporter((error, where) => troubles.push(`${where}: ${error}`));
  const left = () => {
    clock.advance(70); // what is kept for the next battle goes
    let references = 0;
    assetCache.forEach(({ refCount }) => void (references += refCount));
    return new Map([
      ...waiting(new Set(subscriptions.mock.contexts as EventDispatcher[])),
      ['nodes', countNodes(engine.root)],
      ['timers', clock.timerCount],
      ['positions', PosPool.Ins['_count']],
      ['pictures and skeletons', assetCache.count],
      ['their users', references],
    ]);
  };
  let before = new Map<string, number>();
  for (let i = 0; i < 100; i++) {
    // The six ways and the 31 moments have no common divisor, so no pair comes twice in a hundred
    // battles. Battle 40 takes way 4, another tab, after 0.4 × 9 = 3.6 seconds.
    const [way, leave] = Object.entries(ways)[i % Object.keys(ways).length]!;
    const uuid = `battle${i}`;
    arena.add(uuid, firstRound);
    arena.open();
    const moment = 0.4 * (i % 31);
    clock.advance(moment);
    leave(arena, uuid);
    clock.advance(1);
    // If a way has ended in the result window, that has to go before the check below, which wants
    // it closed.
    UIMgr.Ins.close('BattleResultView');
    clock.advance(1);
    const isSound =
      !isOpen('BattleView', 'BattleResultView') &&
      isOpen('HangupView') &&
      !BattleModule.Ins.getBattle(uuid) &&
      !BattleSceneMgr.Ins.isOtherBattleRunning;
    if (!isSound) troubles.push(`who ${way} after ${moment} s`);
    // Taken after the sixtieth battle, when each way has been used ten times.
    if (i === 59) before = left();
  }
  for (const [what, count] of left()) {
    const more = count - (before.get(what) ?? 0);
    // Of the last forty battles each way gets six or seven, so even one thing left behind by a
    // single way each time exceeds the four that are allowed.
    if (more > FEW) troubles.push(`${more} more: ${what}`);
  }
  expect(troubles).toEqual([]);
}, 120_000);

test.each([0, 0.1, 0.5, 1, 2, 3, 5, 8, 11, 14])(
  'who logs out after %f s of a battle takes nothing of it along',
  seconds => {
    const troubles: string[] = [];
    const arena = new Arena();
    setErrorReporter((error, where) => troubles.push(`${where}: ${error}`));
    // A login that is asked for does nothing here.
    gamePort.startLogin = () => {};
    arena.add('a', firstRound);
    arena.open();
    clock.advance(seconds);
    GameMgr.Ins.restart();
    clock.advance(20);
    const { battleLayer } = BattleSceneMgr.Ins;
    expect([troubles, UIMgr.Ins.getViews().map(({ name }) => name), battleLayer.children.length]).toEqual([[], [], 0]);
    expect([BattleModule.Ins.getBattle('a'), BattleSceneMgr.Ins.isBattleRunning()]).toEqual([undefined, false]);
  },
);
