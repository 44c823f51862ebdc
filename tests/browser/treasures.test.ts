import { beforeAll, expect, test } from 'vitest';
import { openGame, type Player } from './play';

/** The hero for whom the treasure was made. */
const HERO = '凌霄';
const TREASURE = '七星冠';

let player: Player;
/** Of the hero, as far as it has come, and the attribute that was locked. */
let power = 0;
let kept = '';

/** The server may take a moment to tell. */
const expectPower = () =>
  expect.poll(async () => Number((await player.texts('HeroDetailView', 'power'))[0]), { timeout: 60_000 });

async function expectStronger(): Promise<void> {
  await expectPower().toBeGreaterThan(power);
  power = Number((await player.texts('HeroDetailView', 'power'))[0]);
}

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
  await expectStronger();
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'placesPlus');
  await player.taps('ToyInfoPopup', TREASURE);
  await player.taps('ToyDetailPopup', '佩 戴');
  await expectStronger();
});

test('reforged, it keeps the attribute that was locked', async () => {
  await player.taps('HeroDetailView', 'placesIcon');
  await player.taps('ToyDetailPopup', '洗 炼');
  await player.taps('ToyReforgePopup', '洗 炼');
  const [first = '', lost] = await player.texts('ToyReforgePopup', 'lockValue');
  kept = first;
  await player.taps('ToyReforgePopup', 'lockBtn', kept);
  await player.taps('ToyReforgePopup', '洗 炼');
  await player.seesNoMore('ToyReforgePopup', lost);
  await player.sees('ToyReforgePopup', kept);
  await player.taps('ToyReforgePopup', 'closeBtn');
  await expectStronger();
});

test('after a reload all is the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', HERO);
  await expectPower().toBe(power);
  await player.taps('HeroDetailView', '装备');
  await player.taps('HeroDetailView', 'placesIcon');
  await player.sees('ToyDetailPopup', TREASURE);
  await player.sees('ToyDetailPopup', kept);
});
