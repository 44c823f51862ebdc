import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { HookStateType } from '../../ui/widgets/HookStateType';
import type { TowerGameLogic } from './TowerGameLogic';

/** The ground on which the tower stands, and what is above it. It sinks with the tower. */
@RegisterClass('TowerBgComponent')
export class TowerBgComponent extends BaseComponent {
  /** How much too high it stands until a game begins. */
  @field startY = 320;
  /** Set by the stage. */
  game?: TowerGameLogic;

  /** Before a game. */
  reset(): void {
    this.node.y = this.startY;
  }

  override update(): void {
    const { game, node } = this;
    if (!game?.isPlaying) return;
    const step = game.scrollStep(distance => distance / 2);
    const sink = (y: number) => {
      node.y = y;
    };
    game.animate(HookStateType.intro, [[this.startY, 0]], sink, { name: 'ground' });
    game.animate(HookStateType.bgScroll, [[node.y, node.y - step]], sink, { name: 'ground' });
  }
}
