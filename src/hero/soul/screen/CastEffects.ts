import type { Node } from '../../../engine/Node';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** What happens around the hero when it is cast. Meanwhile nothing can be tapped. */
export class CastEffects {
  constructor(
    private readonly players: readonly [gather: SpinePlayer, element: SpinePlayer, breakthrough: SpinePlayer],
    /** Keeps touches away. */
    private readonly curtain: Node,
  ) {}

  play(isBreakthrough: boolean, onEnd: () => void): void {
    const [gather, element, breakthrough] = this.players;
    const last = isBreakthrough ? breakthrough : element;
    this.curtain.active = true;
    gather.playOnce('start', () => {
      last.playOnce('tupo', () => {
        this.curtain.active = false;
        onEnd();
      });
    });
  }

  /** Another hero has come. */
  greet(): void {
    this.players[0].play('start', false, true);
  }

  stop(): void {
    for (const player of this.players) player.setCompletionListener(undefined);
    this.curtain.active = false;
  }
}
