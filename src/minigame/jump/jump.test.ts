import { expect, test, vi } from 'vitest';
import { PlayerRole } from '../../../world/game/player/role';
import type { Player } from '../../../world/game/server/Player';
import { line } from '../../../world/game/server/testing';
import { ActModule } from '../../activity/ActModule';
import { ActModuleEventType } from '../../activity/ActModuleEventType';
import { openActPage } from '../../activity/hall/testing';
import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { GameMgr } from '../../boot/session/GameMgr';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { EATYE } from '../../data/EATYE';
import { activityDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { NetSession } from '../../net/session/NetSession';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ActScoreResultView } from '../score/ActScoreResultView';
import type { ActJumpGameView } from './ActJumpGameView';
import { JumpGameView } from './JumpGameView';
import { JumpPlayView } from './JumpPlayView';
import { fall, jumpOn } from './testing';

/** A level from the list, with so many points. */
function play(levels: JumpGameView, index: number, points: number): number {
  tap(levels.list.getCellComponent(index - 1)!.btn.node);
  clock.advance(1);
  const view = UIMgr.Ins.getView(JumpPlayView)!;
  tap(view.g('startBtn'));
  clock.advance(1);
  while (view.board.score < points) jumpOn(view.board);
  const { score } = view.board;
  fall(view.board);
  return score;
}

const buttons = (levels: JumpGameView) => levels.list.items.map((_, i) => levels.list.getCellComponent(i)!.btn.string);

test('before the login a player jumps from level to level, and then goes on to the login', () => {
  const levels = openView(JumpGameView);
  const login = vi.fn();
  LoginFlow.Ins.on(LoginFlowEventType.ShowLoginScene, login, login);
  expect(buttons(levels)).toEqual(['开始游戏', '未解锁', '未解锁', '未解锁', '未解锁']);
  expect(play(levels, 1, 50)).toBeLessThan(100);
  expect(buttons(levels)[1]).toBe('未解锁');
  for (const [i, target] of [100, 150, 200, 300].entries()) {
    expect(levels.backBtn.node.active).toBe(false);
    play(levels, i + 1, target);
  }
  play(levels, 1, 100); // takes nothing back
  tap(levels.backBtn.node);
  clock.advance(1);
  expect([login.mock.calls.length, UIMgr.Ins.isOpen(JumpGameView)]).toEqual([1, false]);
});

const openPage = () => openActPage<ActJumpGameView>(EATYE.Act71);

function begin(page: ActJumpGameView): void {
  tap(page.startBtn.node);
  clock.advance(1);
}

const diamonds = (player: Player) => player.get(PlayerRole).currencies[0]!;
/** As the client counts them. */
const shownDiamonds = () => RoleCounterStore.Ins.getCounter(CurrencyType.Diamond);
const best = (page: ActJumpGameView) => page.c('number', GameLabel).string;
const isWaiting = (page: ActJumpGameView) => page.g('startPanel').active;

test('in a festival each point pays, and what the game has won is shown with its score', () => {
  const player = enterGame();
  const page = openPage();
  const before = diamonds(player);
  expect(RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act71))).toBe(true);
  tap(page.board.node); // nothing has begun
  begin(page);
  while (page.board.score < 50) jumpOn(page.board);
  const { score } = page.board;
  ActModule.Ins.emit(ActModuleEventType.DataUpdated, EATYE.Act71);
  GameMgr.Ins.reload.start(true);
  clock.advance(1);
  expect([page.board.score, isWaiting(page)]).toEqual([score, false]);
  fall(page.board);
  expect(UIMgr.Ins.getView(ActScoreResultView)!.c('title', GameLabel).string).toBe(`恭喜达到${score}分`);
  expect([diamonds(player) - before, shownDiamonds()]).toEqual([30, diamonds(player)]);
  expect([best(page), isWaiting(page)]).toEqual([String(score), true]);
});

test('whoever loses the answer, the connection or their patience in the middle is paid once all the same', () => {
  const player = enterGame();
  const page = openPage();
  const before = diamonds(player);
  const reach = (points: number) => {
    begin(page);
    while (page.board.score < points) jumpOn(page.board);
  };
  reach(50);
  line.delay = Number.POSITIVE_INFINITY;
  fall(page.board);
  line.delay = 0;
  clock.advance(10);
  expect([diamonds(player) - before, isWaiting(page), best(page) !== '0']).toEqual([30, true, true]);
  UIMgr.Ins.close(ActScoreResultView);

  reach(100);
  const connection = vi.spyOn(NetSession.Ins, 'isConnected').mockReturnValue(false);
  fall(page.board);
  connection.mockRestore();
  GameMgr.Ins.reload.start(true);
  clock.advance(1);
  expect([UIMgr.Ins.isOpen(ActScoreResultView), isWaiting(page)]).toEqual([true, true]);
  UIMgr.Ins.close(ActScoreResultView);

  reach(200);
  UIMgr.Ins.close('ActGroupView');
  clock.advance(1);
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  expect([diamonds(player) - before, shownDiamonds()]).toEqual([110, diamonds(player)]);
  expect(isWaiting(openPage())).toBe(true);
});
