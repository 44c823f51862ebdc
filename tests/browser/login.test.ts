import { expect, test } from 'vitest';
import { openGame, type Player } from './play';

async function entersGame(player: Player): Promise<void> {
  await player.sees('LoginSceneView', 'startBtn');
  await player.taps('LoginSceneView', 'startBtn');
  await player.sees('HangupView');
}

const role = 'ClassUtil.getClassByName("RoleModule").Ins.info.roleId';

test('a new player registers, enters the game, and is known after a reload', async () => {
  const player = await openGame();
  await entersGame(player);
  const roleId = await player.reads(role);
  expect(roleId).toBeGreaterThan(0);
  await player.page.reload();
  await entersGame(player);
  expect(await player.reads(role)).toBe(roleId);
});
