import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('who strikes at the day’s boss opens boxes, has a record and stands in the ranking', async () => {
  await player.taps('MainMenuView', '挑战');
  await player.taps('EntryListPanel', '群魔乱舞');
  await player.sees('BossEventView', '未上榜');
  await player.taps('BossEventView', 'challengeBtn');
  await player.taps('BossBoxBarPanel', '加速 ×1');
  await player.taps('BossBoxBarPanel', '加速 ×2');
  await player.sees('BossBoxBarPanel', '1'); // the first box has landed
  await player.seesAtLast('BossDamageResultPopup', '今日最高伤害');
  await player.tapsAway('BossDamageResultPopup');
  await player.taps('BossRewardBoxPopup', '确定');
  await player.sees('BossEventView', 'reached');
});

test('it is the same after a reload', async () => {
  const [damage] = await player.texts('BossEventView', 'damage');
  await player.taps('BossEventView', '排行');
  await player.sees('TabPopup', damage);
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '挑战');
  await player.taps('EntryListPanel', '群魔乱舞');
  await player.sees('BossEventView', damage);
  await player.sees('BossEventView', 'reached');
});
