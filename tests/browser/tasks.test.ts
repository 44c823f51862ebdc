import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a task that is done brings points, and the points open the first box', async () => {
  await player.sees('HangupView', 'sideDot');
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '任务');
  await player.taps('TaskPopup', '领取');
  await player.sees('TaskPopup', '宝箱已备好');
  await player.taps('TaskPopup', 'box1');
  await player.sees('RewardPopup', '铜钱');
  await player.tapsAway('RewardPopup');
  await player.sees('TaskPopup', '再得20点活跃度');
});

test('a row leads to where its task can be done', async () => {
  await player.taps('TaskPopup', '前往');
  await player.taps('HangupIncomePanel', '领取');
  await player.tapsAway('RewardPopup');
  await player.taps('HangupView', '任务');
  await player.taps('TaskPopup', '领取');
  await player.sees('TaskPopup', '宝箱已备好');
});
