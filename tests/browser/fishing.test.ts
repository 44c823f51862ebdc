import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a new player fishes a first spirit out of the river of forgetting, and keeps it', async () => {
  await player.taps('HangupView', '忘川引魂');
  await player.sees('FishingView', '60/60');
  await player.taps('FishingView', 'water');
  await player.sees('FishingView', '59/60');
  await player.sees('FishingCatchPopup', '妖龄:');
  await player.taps('FishingCatchPopup', 'putBtn');
  await player.seesNoMore('FishingCatchPopup');
  await player.sees('FishingView', '2/10');
});

/** The hero's power, without a spirit and with it. */
const [ALONE, STRONGER] = ['6638', '6765'];

test('a hero gets it into its jar, and is stronger', async () => {
  await player.taps('FishingView', 'closeBtn');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '凌霄');
  await player.taps('HeroDetailView', '装备');
  await player.sees('HeroDetailView', ALONE);
  await player.taps('HeroDetailView', 'jarBtn');
  await player.taps('EssenceGearPopup', '点击可放入');
  await player.taps('EssenceChoosePopup', '更 换');
  await player.sees('EssenceGearPopup', '河灯鲤');
  await player.taps('EssenceGearPopup', 'closeBtn');
  await player.sees('HeroDetailView', STRONGER);
});

test('after a reload all is the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '凌霄');
  await player.sees('HeroDetailView', STRONGER);
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'jarBtn');
  await player.sees('EssenceGearPopup', '河灯鲤');
});
