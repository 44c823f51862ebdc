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
