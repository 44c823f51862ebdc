import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

async function opensFigures(): Promise<void> {
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '游戏厅');
  await player.taps('MiniGameHallView', 'nextBtn');
  await player.taps('MiniGameHallView', 'nextBtn');
  await player.taps('MiniGameHallView', '关卡列表');
}

test('a new player draws the first figure in the games hall, and is rewarded', async () => {
  await opensFigures();
  await player.sees('MiniGameLevelPopup', '当前关卡:1关');
  await player.taps('MiniGameLevelPopup', '开始关卡');
  for (const dot of ['4,7', '7,4', '4,1', '1,4', '4,7']) await player.taps('LineGameView', dot);
  await player.sees('MiniGameResultView', '恭喜通过1关');
  await player.sees('MiniGameResultView', '获得奖励');
  await player.tapsAway('MiniGameResultView');
  await player.sees('MiniGameLevelPopup', '当前关卡:2关');
});

test('the second one is open, also after a reload', async () => {
  await player.taps('MiniGameLevelPopup', '开始关卡', '突破第2关');
  await player.sees('LineGameView', '第2关');
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await opensFigures();
  await player.sees('MiniGameLevelPopup', '当前关卡:2关');
});
