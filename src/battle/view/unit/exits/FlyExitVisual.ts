/*
 * Moves a dying unit across the screen frame by frame. `begin` picks a random direction and speed
 * and remembers how the node looked, `update` moves, turns and scales it until it leaves at the
 * top or bottom, and `reset` puts it back. A `flight` other than 0 marks that this flight is on;
 * otherwise the base class does the work.
 */
import { RegisterClass } from '../../../../core/base/RegisterClass';
import { RandomUtil } from '../../../../core/math/RandomUtil';
import { engine } from '../../../../engine/Engine';
import { ModelActionName } from '../../../../ui/common/model/SpineModelComponent';
import { SpeedFactor } from '../../../BattleViewEnum';
import type { HeroUnitView } from '../HeroUnitView';
import { ExitVisual } from './ExitVisual';

/** It turns around its middle. */
const MIDDLE = -70;

/** Hit so hard that it flies off the screen, turning over and over. The sides of the screen throw it back. */
@RegisterClass('FlyExitVisual')
export class FlyExitVisual extends ExitVisual {
  /** Units per second. */
  private flight = 0;
  /**
   * Direction of length 1; `update` turns its `x` around at the sides.
   */
  private way = { x: 0, y: 0 };
  private start0 = { y: 0, scaleX: 1, scaleY: 1 };

  protected override begin(unit: HeroUnitView): void {
    // A body that stays leaves `flight` at 0, so `update` and `reset` go straight to the base
    // class.
    if (this.leaveBody(unit)) return;
    const { node, model } = unit;
    unit.clearBuffs();
    unit.bar?.hide();
    unit.act(ModelActionName.SK);
    unit.flash();
    if (model) model.node.y = MIDDLE;
    // The cosine is positive for either sign, so it sets off to the right, and the sign decides
    // between up and down.
    const angle = (RandomUtil.rangeInt(25, 60) * RandomUtil.randomPlusMinus() * Math.PI) / 180;
    this.way = { x: Math.cos(angle), y: Math.sin(angle) };
    this.flight = RandomUtil.rangeInt(900, 1300);
    this.start0 = { y: node.y, scaleX: node.scaleX, scaleY: node.scaleY };
  }

  override update(dt: number): void {
    const { unit, way, start0: start } = this;
    if (!this.flight || !unit) {
      super.update(dt);
      return;
    }
    if (!this.playing || this.done) return;
    const { node } = unit;
    const { width, height } = engine.screen.visible;
    const step = (dt * this.flight * this.speed) / SpeedFactor;
    // Takes the sign from the side it is on instead of flipping `way.x`, so a second frame beyond
    // the edge can't send it out again.
    if (Math.abs(node.x) > width / 2) way.x = -Math.sign(node.x) * Math.abs(way.x);
    node.setPosition(node.x + way.x * step, node.y + way.y * step);
    node.angle -= 1.3 * step;
    // farther away the higher it flies
    const scale = 1 - (0.4 * (node.y - start.y)) / (height / 2 - Math.sign(way.y) * start.y);
    // The scale goes from 1 to 0.6 at the upper edge and to 1.4 at the lower one, wherever the
    // flight began.
    node.setScale(start.scaleX * scale, start.scaleY * scale);
    if (Math.abs(node.y) <= height / 2) return;
    node.opacity = 0;
    this.end();
  }

  override reset(): void {
    const { unit, start0: start } = this;
    // Only a flight has filled `start0`, so this must be asked before `flight` is cleared.
    if (this.flight && unit) {
      unit.node.angle = 0;
      unit.node.setScale(start.scaleX, start.scaleY);
      if (unit.model) unit.model.node.y = 0;
    }
    this.flight = 0;
    super.reset();
  }
}
