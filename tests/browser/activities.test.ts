import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('won waves fill a task in the hall, which pays once', async () => {
  await player.sees('HangupView', '第4关');
  await player.sees('HangupView', '2/5');
  await player.taps('HangupView', '精彩活动');
  await player.sees('ActGroupView', '战胜敌人5波');
  await player.taps('ActGroupView', '领取', '战胜敌人5波');
  await player.sees('ActGroupView', '战胜敌人30波');
  await player.taps('ActGroupView', 'closeBtn');
});

test('a pack is bought, and gone', async () => {
  await player.taps('HangupView', '限时活动');
  await player.taps('ActGroupView', '6元');
  await player.sees('RewardPopup', 'x60');
  await player.tapsAway('RewardPopup');
  await player.seesNoMore('ActGroupView', '6元');
  await player.taps('ActGroupView', 'closeBtn');
});

test('who leaves in the middle of ten draws has paid for them and has what they won, also after a reload', async () => {
  await player.taps('HangupView', '寻宝祈福');
  await player.taps('ActGroupView', 'tenBtn');
  await player.sees('ActGroupView', '490');
  await player.taps('ActGroupView', 'closeBtn');
  await player.tapsAway('RewardPopup');

  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('HangupView', '寻宝祈福');
  await player.sees('ActGroupView', '490');
  await player.sees('ActGroupView', '10/60');
});
