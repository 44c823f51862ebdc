import { beforeEach, expect, test } from 'vitest';
import { Adventure } from '../../../world/game/adventure';
import { Heroes } from '../../../world/game/heroes';
import { playInWorld } from '../../../world/game/server/testing';
import { newcomer } from '../../../world/states/newcomer';
import type { State } from '../../../world/states/states';
import { veteran } from '../../../world/states/veteran';
import { AgentEventType } from '../../boot/login/AgentEventType';
import { AgentMgr } from '../../boot/login/AgentMgr';
import { ServerClock } from '../../core/time/ServerClock';
import { clock } from '../../engine/headless/drivers';
import { NetSession } from '../../net/session/NetSession';
import { enterGame } from '../../testing';
import { CanyonModule } from './CanyonModule';
import { CanyonProxy } from './CanyonProxy';

/** The server's wall clock, in the week of Monday the 19th. */
const at = (day: number, time = '12:00') => clock.set(Date.parse(`2026-01-${day}T${time}+08:00`));

beforeEach(() => {
  ServerClock.Ins.zoneShift = 8 * 3600;
  at(21);
});

/** Just far enough for the invasion. */
const beginner: State = player => {
  newcomer(player);
  player.get(Adventure).goTo(16);
};

/** With the main team. */
function begin(state: State): void {
  const { team } = enterGame(state).get(Heroes);
  CanyonProxy.Ins.saveFormation({ formation: Object.fromEntries(team.map((uuid, i) => [i + 1, uuid])) });
}

/** The run as the player knows it. */
const run = () => CanyonModule.Ins.info!;

function until(isSo: () => unknown, limit = 600): void {
  for (let seconds = 0; seconds < limit && !isSo(); seconds++) clock.advance(1);
}

function loseConnection(): void {
  NetSession.Ins.fail();
  clock.advance(3);
  playInWorld();
  AgentMgr.Ins.emit(AgentEventType.EnterGameOk);
}

test.each<[who: string, state: State, atLeast: number, atMost: number]>([
  ['beginners', beginner, 2, 6],
  ['a veteran’s team', veteran, 8, 11],
])('the stronger a team is, the longer it stands: %s', (_, state, atLeast, atMost) => {
  begin(state);
  until(() => run().runEnded);
  expect(run().bestStageId).toBe(run().lastStage);
  expect(run().lastStage).toBeGreaterThanOrEqual(atLeast);
  expect(run().lastStage).toBeLessThanOrEqual(atMost);
});

test('a run goes on after a lost connection', () => {
  begin(beginner);
  until(() => run().stageId === 2);
  loseConnection();
  until(() => run().runEnded);
  expect(run().lastStage).toBeGreaterThan(1);
});
