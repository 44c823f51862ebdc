import { test } from 'vitest';
import { openGame } from './play';

test('the player buys ingots, and things for them', async () => {
  const player = await openGame();
  await player.entersAsNew();
  await player.taps('HangupView', '1680');
  await player.taps('RechargeMarketView', '30元');
  await player.sees('RewardPopup', 'x600');
  await player.tapsAway('RewardPopup');
  await player.sees('RechargeMarketView', 'VIP2');
  await player.taps('RechargeMarketView', 'closeBtn');
  await player.sees('HangupView', '2280');

  await player.taps('HangupView', 'foldBtn');
  await player.taps('HangupView', '黑市');
  await player.taps('ShopView', '神秘商店');
  await player.sees('ShopView', '经验丹');
  await player.taps('ShopView', 'buyBtn');
  await player.taps('ShopBuyPopup', '兑换');
  await player.sees('RewardPopup', '经验丹');
  await player.tapsAway('RewardPopup');
  await player.sees('ShopView', '2278');
});
