import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { MathHelper } from '../../core/math/MathHelper';
import { HookStateType } from '../../ui/widgets/HookStateType';
import type { TowerGameLogic } from './TowerGameLogic';

/** The rope on which the blocks hang. It comes down from above the stage with each of them, and goes up without. */
@RegisterClass('TowerHookComponent')
export class TowerHookComponent extends BaseComponent {
  /** Set by the stage. */
  game?: TowerGameLogic;
  private top = 0;

  /** Before a game. */
  reset(stageHeight: number): void {
    this.top = stageHeight / 2;
    this.node.setPosition(0, this.top + this.node.height);
    this.node.angle = 0;
  }

  override update(): void {
    const { game, node, top } = this;
    if (!game?.isPlaying) return;
    const move = (y: number) => {
      node.y = y;
    };
    const above = top + node.height;
    game.animate(HookStateType.hookRise, [[top, above]], move, { name: 'hook' });
    game.animate(HookStateType.hookLower, [[above, top]], move, { name: 'hook' });
    game.setVal(HookStateType.hookY, node.y);
    node.angle = -MathHelper.radToDeg(game.swingAngle);
  }
}
