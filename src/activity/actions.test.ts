import { beforeEach, expect, test, vi } from 'vitest';
import { activity } from '../../world/game/activity/activity';
import { answerNext } from '../../world/game/server/testing';
import { ModuleRegistry } from '../core/base/ModuleRegistry';
import { RegisterClass } from '../core/base/RegisterClass';
import { toast } from '../core/open/toast';
import { registerPrefabs } from '../engine/assets/prefabSource';
import { clock } from '../engine/headless/drivers';
import { node } from '../engine/prefab';
import { RewardParser } from '../net/entity/RewardParser';
import { NetSession } from '../net/session/NetSession';
import { enterGame } from '../testing';
import { openView } from '../ui/view/testing';
import { ActModule } from './ActModule';
import { ActModuleEventType } from './ActModuleEventType';
import { BaseActView } from './view/BaseActView';

const ACT = 4;
const prefab = { default: node('window', { size: [600, 600] }) };
registerPrefabs({ './ClaimingActView.prefab.ts': prefab, './WatchingActView.prefab.ts': prefab });

@RegisterClass('ClaimingActView')
class ClaimingActView extends BaseActView {
  override onActionResult = vi.fn(super.onActionResult);
  override refresh = vi.fn(super.refresh);
  claim = () => this.act({ levelId: 5 }, { row: 1 });
}

@RegisterClass('WatchingActView')
class WatchingActView extends ClaimingActView {}

let window: ClaimingActView;
const told = vi.fn();
const refused = vi.fn();
const credited = () => vi.mocked(RewardParser.Ins.apply).mock.calls.map(([reward]) => reward);

beforeEach(() => {
  enterGame();
  vi.clearAllMocks();
  vi.spyOn(toast, 'show').mockImplementation(told);
  vi.spyOn(RewardParser.Ins, 'apply').mockReturnValue();
  ActModule.Ins.on(ActModuleEventType.ActionRefused, (_, [[request]]: [[object]]) => refused(request), refused);
  openView(WatchingActView, { actId: ACT });
  window = openView(ClaimingActView, { actId: ACT });
  window.refresh.mockClear();
});

const reward = { currencies: [{ kind: 1, code: 1, num: 50 }] };

test.each([
  ['its window', false, 1],
  ['nobody but the module once its window is hidden', true, 0],
])('what an action brings is credited once, by %s', (_, isHidden, byWindow) => {
  vi.spyOn(activity.handlers as Record<string, () => object>, 'action').mockImplementationOnce(() => {
    if (isHidden) window.hide();
    return { info: '{"received":[]}', reward };
  });
  window.claim();
  expect(credited()).toEqual([expect.objectContaining(reward)]);
  expect(window.onActionResult).toHaveBeenCalledTimes(byWindow);
});

test('a refused action comes back to its window', () => {
  answerNext(activity, 'action', { err: 1 });
  window.claim();
  expect([credited(), window.refresh.mock.calls.length]).toEqual([[], 1]);
  expect(refused.mock.calls).toEqual([[expect.objectContaining({ code: ACT, row: 1, window })]]);
});

test('who taps twice acts once, and may try again when the answer got lost', () => {
  const sent = vi.spyOn(NetSession.Ins['socket']!, 'send').mockReturnValue();
  const count = () => sent.mock.calls.splice(0).length;
  window.claim();
  window.claim();
  expect(count()).toBe(1);
  clock.advance(10);
  expect([told.mock.calls, refused.mock.calls.length]).toEqual([[['网络异常，请稍后再试']], 1]);
  count();
  window.claim();
  expect(count()).toBe(1);
  ModuleRegistry.Ins.resetAll(false);
  expect(refused).toHaveBeenCalledTimes(1); // the answer is still on its way
  NetSession.Ins.close(); // but on a new connection nobody answers requests of the last one
  ModuleRegistry.Ins.resetAll(false);
  expect(refused).toHaveBeenCalledTimes(2);
});
