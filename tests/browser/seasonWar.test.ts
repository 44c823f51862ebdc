import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  process.env['WORLD_STATE'] = 'veteran'; // the season war opens late in the adventure
  player = await openGame();
  await player.wantsNoOffers();
  await player.entersAsNew();
});

/** Its card stands further below. */
async function entersWar(): Promise<void> {
  await player.taps('MainMenuView', '挑战');
  await player.drags('EntryListPanel', '群魔乱舞', 400);
  await player.taps('EntryListPanel', '天命之战');
}

test('who wins a game of the season war rises in their tier, and is rewarded for it', async () => {
  await entersWar();
  await player.sees('QualifyingView', '积分：500');
  await player.taps('QualifyingView', '匹 配');
  await player.sees('QualifyingMatchView', '问道 2星');
  await player.sees('BattleResultView', '战斗奖励');
  await player.tapsAway('BattleResultView');
  await player.sees('QualifyingView', '积分：530');
  await player.taps('QualifyingView', '奖励');
  await player.taps('TabPopup', '领取', '问道 3星');
  await player.tapsAway('RewardPopup');
  await player.taps('TabPopup', 'closeBtn');
});

test('it is the same after a reload', async () => {
  await player.page.reload();
  await player.wantsNoOffers();
  await player.taps('LoginSceneView', '点击开始游戏');
  await entersWar();
  await player.sees('QualifyingView', '积分：530');
  await player.taps('QualifyingView', '匹 配');
  await player.sees('QualifyingMatchView', '问道 3星');
});
