import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens } from '../../engine/tween';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Skeletons that come and go, by number. Each is made when it is first needed, and kept. */
@RegisterClass('EffectLayer')
export class EffectLayer extends BaseComponent {
  /** Copied for each. */
  @field template!: Node;
  private readonly players: SpinePlayer[] = [];

  /** From now on it is seen. Without a source it is the template's skeleton. */
  show(i: number, source: string | undefined, { x, y }: PointLike): SpinePlayer {
    const player = (this.players[i] ??= this.copy());
    stopTweens(player.node);
    if (source !== undefined) player.source = source;
    player.node.setPosition(x, y);
    player.node.angle = 0;
    player.node.active = true;
    return player;
  }

  private copy(): SpinePlayer {
    const copy = instantiate(this.template);
    this.node.addChild(copy);
    return copy.getComponent(SpinePlayer)!;
  }

  /** Nobody waits for what they would have done. */
  rest(): void {
    for (const player of this.players) {
      if (!player) continue;
      stopTweens(player.node);
      player.setCompletionListener(undefined);
      player.node.active = false;
    }
  }
}
