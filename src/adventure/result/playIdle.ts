import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Comes in with the first animation, and stays with the other. */
export function playIdle(player: SpinePlayer, first = 'idle1', then = 'idle2'): void {
  player.setCompletionListener(() => {
    player.setCompletionListener(undefined);
    player.play(then, true);
  });
  player.play(first, false, true);
}
