import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ShootGame } from './ShootGame';
import { SHOTS, type ShootLevel } from './shooting';

/** Seconds from one shot to the next. */
const PAUSE = 1;
const LOST = 70;

/** One level after the other, until all are won or three shots have missed. Then `onOver` gets the goals. */
@RegisterClass('ShootRun')
export class ShootRun extends BaseComponent {
  @field evn!: ShootGame;
  /** Is there while a run goes on. */
  @field status!: Node;
  @field lb_name!: Label;
  /** A mark for each miss that the player has left. */
  @field gp_mark: readonly Node[] = [];
  @field verdict!: Label;
  @field light!: SpinePlayer;

  private levels: readonly ShootLevel[] = [];
  private lives = 0;
  private goals = 0;
  private onOver?: (goals: number) => void;

  setup(levels: readonly ShootLevel[]): void {
    this.levels = levels;
    this.status.active = false;
    this.evn.outGame();
  }

  play(onOver: (goals: number) => void): void {
    this.onOver = onOver;
    this.lives = this.gp_mark.length;
    this.goals = 0;
    this.status.active = true;
    this.next();
  }

  override onDisable(): void {
    super.onDisable();
    this.unscheduleAll();
  }

  private next(): void {
    this.verdict.node.opacity = 0;
    this.showStatus();
    this.evn.startLevel(this.levels[this.goals]!, won => this.finish(won));
  }

  private showStatus(): void {
    this.lb_name.string = `第${this.goals + 1}关（共${SHOTS}关）`;
    this.gp_mark.forEach((mark, i) => {
      mark.opacity = i < this.lives ? 255 : LOST;
    });
  }

  private finish(won: boolean): void {
    if (won) this.goals++;
    else this.lives--;
    this.announce(won);
    if (this.lives && this.goals < SHOTS) this.scheduleOnce(this.next, PAUSE);
    else this.onOver?.(this.goals);
  }

  private announce(won: boolean): void {
    const { verdict, light } = this;
    verdict.string = won ? '进球' : '未进';
    verdict.node.opacity = 255;
    light.playOnce(won ? 'ui_good' : 'ui_miss', () => {
      verdict.node.opacity = 0;
    });
  }
}
