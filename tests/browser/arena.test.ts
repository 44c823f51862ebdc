import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

/** The weakest of those who are offered at first. */
const RIVAL = '孤舟剑客';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('who wins a challenge in the arena stands higher on its board', async () => {
  await player.taps('MainMenuView', '挑战');
  await player.sees('EntryListPanel', '排名：29');
  await player.taps('EntryListPanel', '斗法大会');
  await player.taps('DuelHallView', '免费挑战', RIVAL);
  await player.taps('StageInfoPopup', '挑 战');
  await player.sees('BattleView');
  await player.sees('BattleResultView', '战斗奖励');
  await player.tapsAway('BattleResultView');
  await player.sees('DuelHallView', '我的排名：28');
  await player.taps('DuelHallView', '排行');
  await player.sees('TabPopup', '28');
});

test('the battle can be seen again', async () => {
  await player.taps('TabPopup', 'closeBtn');
  await player.taps('DuelHallView', '记录');
  await player.taps('DuelRecordPopup', '回放', RIVAL);
  await player.sees('MainStateBattleView', '战斗录像');
});
