import { beforeEach, expect, test } from 'vitest';
import { Bounties } from '../../../world/game/fishing/bounties';
import { SoulFishing } from '../../../world/game/fishing/fishing';
import { PlayerRole } from '../../../world/game/player/role';
import type { Player } from '../../../world/game/server/Player';
import { TaskKind } from '../../bag/task/TaskEnum';
import { TaskModule } from '../../bag/task/TaskModule';
import { hearToasts } from '../../core/open/testing';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { enterGame } from '../../testing';
import { CommonTipsDialog } from '../../ui/common/dialog/CommonTipsDialog';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { FishingModule } from '../FishingModule';
import { FishingBountyItem } from './FishingBountyItem';
import { FishingBountyPopup } from './FishingBountyPopup';

const SHELL = 160000003;
/** One shell, with four stars. */
const SHELL_WANTED = 40005;
const FIVE_STARS = 40006;

let player: Player;
let told: string[];

const money = () => player.get(PlayerRole).currencies[0]!;
const orders = () => UIMgr.Ins.getView(FishingBountyPopup)!.root!.getComponentsInChildren(FishingBountyItem);
const orderOf = (code: number) => orders().find(({ data }) => data.code === code);

function press(node: Node): void {
  tap(node);
  clock.advance(1);
}

beforeEach(() => {
  player = enterGame();
  told = hearToasts();
  const bounties = player.today(Bounties);
  while (!bounties.isOpen(SHELL_WANTED) || !bounties.isOpen(FIVE_STARS)) {
    bounties.replace(bounties.tasks().find(({ code }) => code < SHELL_WANTED)!.code);
  }
  TaskModule.Ins.fetch(TaskKind.FishBounty);
  openView(FishingBountyPopup);
  clock.advance(1);
});

test('who hands in the spirit that somebody looks for is paid for it once', () => {
  const claim = () => press(orderOf(SHELL_WANTED)!.claimBtn.node);
  claim();
  player.get(SoulFishing).next = SHELL;
  FishingModule.Ins.cast();
  clock.advance(10);
  FishingModule.Ins.submitCaught();
  UIMgr.Ins.close('FishingCatchPopup');
  clock.advance(1);
  expect(orderOf(SHELL_WANTED)!.claimDot.active).toBe(true);
  claim();
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  claim();
  expect(told.filter(text => /任务|已领取/.test(text))).toEqual(['任务尚未完成', '已领取']);
});

test.each([
  [SHELL_WANTED, 1],
  [FIVE_STARS, 2],
])('whoever wants another order than %i is asked %i time(s), and pays once', (code, questions) => {
  const before = money();
  press(orderOf(code)!.refreshBtn.node);
  for (let i = 0; i < questions; i++) {
    expect([money(), orderOf(code) !== undefined]).toEqual([before, true]);
    press(UIMgr.Ins.getView(CommonTipsDialog)!.g('confirmBtn'));
  }
  expect([money() < before, orderOf(code), orders().length]).toEqual([true, undefined, 3]);
  expect(UIMgr.Ins.isOpen(CommonTipsDialog)).toBe(false);
});
