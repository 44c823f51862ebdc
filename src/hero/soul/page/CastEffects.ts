import type { Node } from '../../../engine/Node';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** What happens around whatever takes up souls. */
export class CastEffects {
  constructor(
    /** Light that gathers, then what strikes: for a step, and for a breakthrough. */
    private readonly players: readonly SpinePlayer[],
    /** Keeps touches away. */
    private readonly curtain: Node,
  ) {}

  /** Meanwhile nothing can be tapped. */
  play(isBreakthrough: boolean, onEnd: () => void): void {
    const [gather, step, breakthrough] = this.players;
    const last = isBreakthrough ? breakthrough : step;
    this.curtain.active = true;
    gather!.playOnce('start', () => {
      last!.playOnce('tupo', () => {
        this.curtain.active = false;
        onEnd();
      });
    });
  }

  /** Somebody else has come. */
  greet(): void {
    this.players[0]!.play('start', false, true);
  }

  /** A small step, which may follow the one before at once. */
  flash(): void {
    this.players[1]!.play('tupo', false, true);
  }

  stop(): void {
    for (const player of this.players) player.setCompletionListener(undefined);
    this.curtain.active = false;
  }
}
