import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

/** The hero for whom the treasure was made. */
const HERO = '凌霄';
const TREASURE = '七星冠';
/** The attributes that it gets first. */
const KEPT = '+286.87';
const LOST = '+17.37';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a new player makes treasures, the first one for nothing', async () => {
  await player.taps('HangupView', '炼宝炉');
  await player.taps('ToyDrawView', '免费');
  await player.taps('ToyShowPopup', '确定');
  await player.tapsAway('RewardPopup');
  await player.taps('ToyDrawView', '普通炼宝');
  await player.taps('ToyMakeAmountPopup', '炼宝');
  for (let kinds = 4; kinds > 0; kinds--) await player.taps('ToyShowPopup', '确定');
  await player.tapsAway('RewardPopup');
  await player.taps('ToyDrawView', 'closeBtn');
});

test('a hero puts one on and is stronger', async () => {
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', HERO);
  await player.sees('HeroDetailView', '6638');
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'placesPlus');
  await player.taps('ToyInfoPopup', TREASURE);
  await player.taps('ToyDetailPopup', '佩 戴');
  await player.sees('HeroDetailView', '8060');
});

test('reforged, it keeps the attribute that was locked', async () => {
  await player.taps('HeroDetailView', 'placesIcon');
  await player.taps('ToyDetailPopup', '洗 炼');
  await player.taps('ToyReforgePopup', '洗 炼');
  await player.sees('ToyReforgePopup', LOST);
  await player.taps('ToyReforgePopup', 'lockBtn', KEPT);
  await player.taps('ToyReforgePopup', '洗 炼');
  await player.seesNoMore('ToyReforgePopup', LOST);
  await player.sees('ToyReforgePopup', KEPT);
  await player.taps('ToyReforgePopup', 'closeBtn');
  await player.sees('HeroDetailView', '8270');
});

test('after a reload all is the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', HERO);
  await player.sees('HeroDetailView', '8270');
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'placesIcon');
  await player.sees('ToyDetailPopup', TREASURE);
  await player.sees('ToyDetailPopup', KEPT);
});
