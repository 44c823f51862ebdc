import { test } from 'vitest';
import { openGame } from './play';

test('the player buys ingots', async () => {
  const player = await openGame();
  await player.entersAsNew();
  await player.taps('HangupView', '1680');
  await player.taps('RechargeMarketView', '30元');
  await player.sees('RewardPopup', 'x600');
  await player.tapsAway('RewardPopup');
  await player.sees('RechargeMarketView', 'VIP2');
  await player.taps('RechargeMarketView', 'closeBtn');
  await player.sees('HangupView', '2280');
});
