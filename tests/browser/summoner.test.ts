import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('the player raises their own figure, level by level and to its next rank', async () => {
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '唤灵师+2');
  await player.taps('SummonerView', '升5级');
  await player.taps('SummonerView', '进阶');
  await player.taps('SummonerRankUpPopup', '进阶');
  await player.tapsAway('SummonerRankUpResultPopup');
  await player.sees('SummonerView', '+3');
});

test('it learns a skill, and equips it', async () => {
  await player.taps('SummonerView', '天命');
  await player.taps('SummonerAttrPopup', '学 习');
  await player.taps('SummonerAttrPopup', '技能');
  await player.taps('SkillEquipPopup', '选 择');
  await player.sees('SkillEquipPopup', '卸 下');
  await player.taps('SkillEquipPopup', 'closeBtn');
  await player.taps('SummonerAttrPopup', 'closeBtn');
  await player.sees('SummonerView', '五雷咒');
});

test("it gets a title, which the player's card shows", async () => {
  await player.taps('SummonerView', '称号');
  await player.taps('SummonerView', '激活');
  await player.taps('SummonerView', '穿戴');
  await player.sees('SummonerView', '卸下');
  await player.taps('SummonerView', 'closeBtn');
  await player.taps('MainMenuView', '冒险');
  await player.taps('HangupView', 'head');
  await player.sees('RoleDetailView', 'titleBadge');
});

test('after a reload it is the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('HangupView', 'head');
  await player.sees('RoleDetailView', 'titleBadge');
  await player.taps('RoleDetailView', 'closeBtn');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '唤灵师+3');
  for (const text of ['35', '+3', '五雷咒']) await player.sees('SummonerView', text);
});
