import { beforeAll, test } from 'vitest';
import { openGame, type Player } from './play';

let player: Player;
beforeAll(async () => {
  player = await openGame();
  await player.entersAsNew();
});

test('what is said on the home screen leads to the chat, where somebody answers', async () => {
  await player.taps('HangupView', 'chatArea');
  await player.sees('ChatView', '先去挂机');
  await player.taps('ChatView', 'input_edt');
  await player.types('<b>有人吗</b>');
  await player.taps('ChatView', 'emoji_btn');
  await player.taps('ChatView', 'emojiPicture');
  await player.sees('ChatView', '<b>有人吗</b>/001');
  await player.taps('ChatView', '发 送');
  await player.sees('ChatView', '说得好');
  await player.taps('ChatView', 'close_btn');
  await player.sees('HangupView', '说得好');
});
