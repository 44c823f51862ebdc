import { beforeAll, test } from 'vitest';
import { openGame, type Player, world } from './play';

/** Among those who are offered somebody new beats only the weakest, but always. */
const SERVANT = '孤舟剑客';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a new player founds a guild under its own banner, and others come along', async () => {
  await player.taps('HangupView', '门派');
  await player.taps('GuildSearchPopup', '创 建');
  await player.taps('GuildCreatePopup', 'nameEdt');
  await player.types('逍遥<b>派');
  await player.taps('GuildCreatePopup', '旗帜图标');
  await player.taps('GuildCreatePopup', '仙鹤');
  await player.taps('GuildCreatePopup', '创建');
  await player.sees('GuildMainView', '逍遥<b>派');
  await player.taps('GuildMainView', '议事殿');
  await player.sees('GuildMembersPopup', '4/20');
  await player.taps('GuildMembersPopup', '签到');
  await player.sees('RewardPopup', '门派贡献');
  await player.tapsAway('RewardPopup');
  await player.taps('GuildMembersPopup', 'closeBtn');
});

test('what the player says in the guild is answered there', async () => {
  await player.taps('GuildMainView', 'chatArea');
  await player.taps('ChatView', 'input_edt');
  await player.types('大家好');
  await player.taps('ChatView', '发 送');
  await player.sees('ChatView', '说得好');
  await player.taps('ChatView', 'close_btn');
  await player.sees('GuildMainView', '大家好');
  await player.taps('GuildMainView', 'backBtn');
});

test('a friend thanks for a heart with another one', async () => {
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '好友');
  for (const friend of ['道友888', '明月行者']) await takesHeart(friend); // they have thought of it themselves
  await player.taps('FriendView', '赠送', '墨竹书生');
  await takesHeart('墨竹书生');
});

async function takesHeart(friend: string): Promise<void> {
  await player.taps('FriendView', '领取', friend);
  await player.sees('RewardPopup', 'x2000');
  await player.tapsAway('RewardPopup');
}

test('who is beaten serves the player, who is paid for it on coming back', async () => {
  await player.taps('FriendView', '收灵仆');
  await player.taps('FriendView', '抓 捕');
  await player.taps('FriendPetArrestPopup', '收服', SERVANT);
  await player.taps('FriendPetCatchPopup', '挑 战');
  await player.sees('BattleResultView');
  await player.tapsAway('BattleResultView');
  await player.sees('FriendPetCatchSuccessPopup', SERVANT);

  await fetch(`${world.url}/world/clock?10m`);
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '好友');
  await player.taps('FriendView', '收灵仆');
  await player.taps('FriendView', '收获');
  await player.sees('FriendPetWorkRewardPopup', SERVANT);
  await player.taps('FriendPetWorkRewardPopup', '领取奖励');
  await player.sees('RewardPopup', 'x3600');
});
