import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a player joins a team that wants them, earns more and claims what the time has brought', async () => {
  await player.taps('HangupView', '并肩同行');
  await player.sees('ActGroupView', '挂机效率：100%');
  await player.taps('ActGroupView', '组队大厅');
  await player.taps('TeamUpHallView', '邀');
  await player.taps('TeamUpHallView', '同意');
  await player.sees('ActGroupView', '挂机效率：125%');
  await player.taps('ActGroupView', '领取');
  await player.sees('RewardPopup');
  await player.tapsAway('RewardPopup');
  await player.sees('ActGroupView', '挂机效率：140%'); // somebody else has come
});

test('the player leaves it and founds another one, which somebody joins', async () => {
  await player.taps('ActGroupView', '退出队伍');
  await player.taps('CommonTipsDialog', '确定');
  await player.sees('ActGroupView', '挂机效率：100%');
  await player.taps('ActGroupView', '创建队伍');
  await player.taps('TeamUpSettingPopup', '确定');
  await player.sees('ActGroupView', '点击邀请');
  await player.sees('ActGroupView', '挂机效率：110%');
});
