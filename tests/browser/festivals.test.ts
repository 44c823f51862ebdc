import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a player makes music for the moon, and eats the cakes that it brings until they are worth a reward', async () => {
  await player.taps('HangupView', '中秋佳节');
  await player.taps('ActMidAutumnHubView', '月下合奏');
  await player.sees('ActComboTapView', '3次');
  await player.taps('ActComboTapView', 'startBtn');
  await player.sees('RewardPopup', '莲蓉月饼');
  await player.tapsAway('RewardPopup');
  await player.sees('ActComboTapView', '2次');
  await player.taps('ActComboTapView', 'closeBtn');

  await player.taps('ActMidAutumnHubView', '中秋盛宴');
  await player.taps('ActFeedPopup', '吃10个');
  await player.taps('RewardPopup', '再开10次');
  await player.sees('ActFeedPopup', '40/30');
  await player.tapsAway('RewardPopup');
  await player.taps('ActFeedPopup', 'btnNode');
  await player.tapsAway('RewardPopup');
  await player.sees('ActFeedPopup', '40/80');
});

test('after a reload the play is used up, and the reward is claimed', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('HangupView', '中秋佳节');
  await player.taps('ActMidAutumnHubView', '中秋盛宴');
  await player.sees('ActFeedPopup', '40/80');
  await player.taps('ActFeedPopup', 'closeBtn');
  await player.taps('ActMidAutumnHubView', '月下合奏');
  await player.sees('ActComboTapView', '2次');
});
