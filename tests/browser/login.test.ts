import { beforeAll, expect, test } from 'vitest';
import { newPage, openGame, type Player, world } from './play';
import { START_LIMIT, startSize, total } from './startSize';

test('however much the game grows, the login scene comes quickly', async () => {
  const page = await newPage();
  await page.addInitScript(`globalThis.early = []; (${listTextsWithoutFont})()`);
  await page.route('**/login-*.woff2', async route => {
    await new Promise(resolve => setTimeout(resolve, 1500));
    await route.continue();
  });
  expect(total(await startSize(page, world.url))).toBeLessThan(START_LIMIT);
  expect(await page.evaluate('early')).toEqual([]);
});

/** Runs in the page: what is drawn before its font has come would be boxes on a machine without one. */
function listTextsWithoutFont(): void {
  const { fillText } = CanvasRenderingContext2D.prototype;
  CanvasRenderingContext2D.prototype.fillText = function (text, ...place) {
    if (!document.fonts.check('16px "Login Text"')) (globalThis as unknown as { early: string[] }).early.push(text);
    fillText.call(this, text, ...place);
  };
}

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
