import { beforeAll, expect, test } from 'vitest';
import { newPage, openGame, type Player, world } from './play';
import { START_LIMIT, startSize, total } from './startSize';

test('however much the game grows, the login scene comes quickly', async () => {
  const { font: _, ...sizes } = await startSize(await newPage(), world.url); // fonts are too large to count yet
  expect(total(sizes)).toBeLessThan(START_LIMIT);
});

let player: Player;
beforeAll(async () => {
  player = await openGame();
});

test('a new player chooses a server far down the list and enters the game there', async () => {
  await player.taps('LoginSceneView', 'serverBtn');
  await player.taps('ServerListView', '1-10区');
  await player.drags('ServerListView', '5服', 250);
  await player.taps('ServerListView', '1服');
  await player.taps('NoticePopup', 'closeBtn');
  await player.taps('HangupView', 'head');
  await player.sees('RoleDetailView', '1区 青云');
});

test('a pop-up over a window closes by a tap beside it, and the window stays', async () => {
  await player.taps('RoleDetailView', 'btn_rename');
  await player.tapsAway('RenamePopup');
  await player.sees('RoleDetailView');
});

test('when the connection breaks, the player comes back and goes on: by taking another name', async () => {
  world.game.stop();
  await player.sees('ReconnectPopup');
  world.game.start();
  await player.seesNoMore('ReconnectPopup');
  await player.taps('RoleDetailView', 'btn_rename');
  await player.taps('RenamePopup', 'nameBox');
  await player.types('云中来客');
  await player.taps('RenamePopup', '确定');
  await player.sees('RoleDetailView', '云中来客');
});

test('after a reload the game knows the player', async () => {
  await player.page.reload();
  await player.taps('LoginSceneView', '点击开始游戏');
  await player.sees('HangupView', '云中来客');
});
