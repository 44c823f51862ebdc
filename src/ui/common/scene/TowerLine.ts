import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { drivers } from '../../../engine/drivers';
import { HookStateType } from '../../widgets/HookStateType';
import type { TowerGame } from '../../widgets/ItemDropEffect';

/** The ground that blocks of the stacking game land on. It sinks with the tower after each landing, and sways with it. */
@RegisterClass('TowerLine')
export class TowerLine extends BaseComponent {
  /** Set by the game. */
  game?: TowerGame;

  set baseY(y: number) {
    this.node.y = y;
  }

  override onEnable(): void {
    super.onEnable();
    if (this.game) this.node.setPosition(0, this.game.getVal(HookStateType.lineY, 0));
  }

  override update(): void {
    const { game, node } = this;
    if (!game?.getVal(HookStateType.playing, false)) return;
    const step = game.scrollStep(distance => distance / 2);
    const sink = (y: number) => {
      node.y = y;
    };
    game.animate(HookStateType.lineScroll, [[node.y, node.y - step]], sink, { name: 'line' });
    node.x += game.sway(drivers.clock.now());
  }
}
