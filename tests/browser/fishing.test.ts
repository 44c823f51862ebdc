import { beforeAll, expect, test } from 'vitest';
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

/** Of the hero, when it has the spirit. */
let power = 0;
/** The server may take a moment to tell. */
const expectPower = () => expect.poll(readPower, { timeout: 60_000 });
const readPower = async () => Number((await player.texts('HeroDetailView', 'power'))[0]);

test('a hero gets it into its jar, and is stronger', async () => {
  await player.taps('FishingView', 'closeBtn');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '凌霄');
  await player.taps('HeroDetailView', '装备');
  await expectPower().toBeGreaterThan(0);
  const alone = await readPower();
  await player.taps('HeroDetailView', 'jarBtn');
  await player.taps('EssenceGearPopup', '点击可放入');
  await player.taps('EssenceChoosePopup', '更 换');
  await player.sees('EssenceGearPopup', '河灯鲤');
  await player.taps('EssenceGearPopup', 'closeBtn');
  await expectPower().toBeGreaterThan(alone);
  power = await readPower();
});

test('after a reload all is the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '凌霄');
  await expectPower().toBe(power);
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'jarBtn');
  await player.sees('EssenceGearPopup', '河灯鲤');
});
