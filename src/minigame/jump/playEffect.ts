import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Between two times an effect can't be seen, but isn't inactive: it loads before the game begins, not in the middle. */
export function playEffect(effect: SpinePlayer): void {
  effect.node.opacity = 255;
  effect.playOnce('idle', () => {
    effect.node.opacity = 0;
  });
}
