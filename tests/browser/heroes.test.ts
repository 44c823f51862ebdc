import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

/** The hero whom the first summoning brings. */
const NEW = '九霞';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('a hero follows the call, and rises by ten levels at once', async () => {
  await player.taps('HangupView', '唤灵阵');
  await player.taps('SummonView', '招募一次');
  await player.sees('ObtainPopup', NEW);
  await player.taps('ObtainPopup', '确定');
  await player.tapsAway('RewardPopup');
  await player.taps('SummonView', 'closeBtn');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', '全部灵将');
  await player.taps('HeroListView', NEW);
  await player.taps('HeroDetailView', '升10级');
  await player.sees('HeroDetailView', 'Lv.11');
});

test('its equipment is strengthened, and it puts on a rune', async () => {
  await player.taps('HeroDetailView', '装备');
  await player.sees('HeroDetailView', '+300');
  await player.taps('HeroDetailView', '一键强化');
  await player.sees('HeroDetailView', '+1140');
  await player.taps('HeroDetailView', '培养');
  await player.taps('HeroDetailView', '符文');
  await player.taps('HeroAttrPopup', 'slot1');
  await player.taps('RuneListPopup', '穿 戴');
  await player.sees('HeroAttrPopup', '赤炎符文');
});

test('it joins the team', async () => {
  for (const view of ['HeroAttrPopup', 'HeroDetailView', 'HeroListView']) await player.taps(view, 'closeBtn');
  await player.seesNoMore('HeroMainView', NEW);
  await player.taps('HeroMainView', '布阵');
  await player.taps('TeamEditView', NEW);
  await player.taps('TeamEditView', 'closeBtn');
  await player.sees('HeroMainView', NEW);
});

test('after a reload it stands there, is as strong, and wears the same', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.taps('MainMenuView', '灵将');
  await player.taps('HeroMainView', NEW);
  await player.sees('HeroDetailView', 'Lv.11');
  await player.taps('HeroDetailView', '符文');
  await player.sees('HeroAttrPopup', '赤炎符文');
  await player.taps('HeroAttrPopup', 'closeBtn');
  await player.taps('HeroDetailView', '装备');
  await player.sees('HeroDetailView', '+1140');
});
