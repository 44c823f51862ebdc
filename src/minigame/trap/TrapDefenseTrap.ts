/*
 * Makes a placed hero strike at intervals. Setting data shows the figure and starts the clock, and
 * update calls the given function once the interval has passed. That function is expected to
 * answer with attack, which sets the clock back to zero.
 */
import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TrapDefenseMonster } from './TrapDefenseMonster';
import type { TrapHero } from './trapBoard';
import { faceTo, showFigure, stand } from './trapFigure';

/** A hero that stands on the board. Whenever it is ready to strike, it asks the board for somebody. */
@RegisterClass('TrapDefenseTrap')
export class TrapDefenseTrap extends BaseComponent {
  @field spine!: SpinePlayer;
  private _data!: TrapHero;
  private isRunning = false;
  /** Seconds since the last stroke. */
  private elapsed = 0;
  private fun?: (trap: TrapDefenseTrap) => void;

  /** Called in every frame until it attacks. */
  setFun(fun: (trap: TrapDefenseTrap) => void): void {
    this.fun = fun;
  }

  get data(): TrapHero {
    return this._data;
  }

  set data(hero: TrapHero) {
    this._data = hero;
    this.elapsed = 0;
    this.isRunning = true;
    showFigure(this.spine, hero.module);
  }

  override update(dt: number): void {
    if (!this.isRunning) return;
    this.elapsed += dt;
    // The clock is not reset here. With an interval of 2 and no target until second 5, the hero
    // strikes at second 5 without a further wait.
    if (this.elapsed >= this._data.attackInterval) this.fun?.(this);
  }

  attack(target: Node): void {
    const { spine } = this;
    this.elapsed = 0;
    faceTo(spine.node, target.x - this.node.x);
    spine.timeScale = 2.3;
    spine.playOnce(ModelActionName.GJ, () => {
      stand(spine);
      // The blow lands when the stroke is over, and damage ignores a monster that has gone by
      // then. At the default of 25, a monster with 100 points falls at the fourth blow.
      target.getComponent(TrapDefenseMonster)!.damage(this._data.damage ?? 25);
    });
  }

  pause(): void {
    this.isRunning = false;
  }

  resume(): void {
    this.isRunning = true;
  }

  override onDisable(): void {
    super.onDisable();
    this.isRunning = false;
    this.fun = undefined;
    // Keeps an unfinished stroke from landing after the hero has left the board.
    this.spine.setCompletionListener(undefined);
  }
}
