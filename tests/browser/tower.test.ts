import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a new player climbs the lock-demon tower until a box stops them, and opens it', async () => {
  await player.taps('MainMenuView', '挑战');
  await player.sees('EntryListPanel', '已通关：第0层');
  await player.taps('EntryListPanel', '锁妖塔');
  await player.taps('DemonTowerView', 'fightBtn');
  await player.taps('StageInfoPopup', 'fightBtn');
  for (const floor of ['第一层', '第二层']) {
    await player.sees('BattleView', floor);
    await player.taps('BattleResultView', '继续');
  }
  await player.sees('BattleView', '第三层');
  await player.sees('BattleResultView', '战斗奖励');
  await player.tapsAway('BattleResultView');
  await player.taps('ProfTowerUnlockPopup', 'closeBtn');
  await player.taps('DemonTowerView', 'boxBtn');
  await player.sees('RewardPopup');
  await player.tapsAway('RewardPopup');
  await player.sees('DemonTowerView', '第五层');
});

test('the ranking tells how far the player has come', async () => {
  await player.taps('DemonTowerView', '排行');
  await player.sees('TabPopup', '24');
  await player.taps('TabPopup', 'closeBtn');
});

test('after a reload the player goes on from there', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '挑战');
  await player.sees('EntryListPanel', '已通关：第三层');
  await player.taps('EntryListPanel', '锁妖塔');
  await player.sees('TowerEntryView', '第四层');
  await player.taps('TowerEntryView', '锁妖塔');
  await player.sees('DemonTowerView', '7/10');
});
