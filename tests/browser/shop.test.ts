import { test } from 'vitest';
import { openGame } from './play';

test('the player buys ingots, things for them, and is rewarded by the task that asked for it', async () => {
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
  await player.taps('ShopView', 'closeBtn');

  await player.taps('HangupView', '任务');
  await player.sees('TaskPopup', '在商店购买1件商品');
  for (const points of ['20/100', '40/100']) {
    await player.taps('TaskPopup', '领取'); // the login is worth as much
    await player.sees('TaskPopup', points);
  }
});
