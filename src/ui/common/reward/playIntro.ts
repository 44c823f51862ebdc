import type { SpinePlayer } from '../../widgets/SpinePlayer';

/** Plays "name_1" once, and then "name_2" for ever. */
export function playIntro(player: SpinePlayer, name: string): void {
  player.setCompletionListener(() => {
    player.setCompletionListener(undefined);
    player.play(`${name}_2`, true);
  });
  player.play(`${name}_1`, false, true);
}
