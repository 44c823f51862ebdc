import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { type Tween, tween } from '../../engine/tween';
import { ModelActionName } from '../../ui/common/model/SpineModelComponent';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { TrapDefenseModel } from './TrapDefenseModel';
import { type PathPoint, pathPoints, pointBehind } from './trapBoard';
import { faceTo, showFigure, stand } from './trapFigure';

const MAX_HP = 100;
/** Units a second. */
const SPEED = 192;
/** Seconds of each half of the way through a gate. */
const FADE_TIME = 0.2;
/** Seconds from one row to the next, aside and up or down. */
const SIDE_TIME = 0.33;
const DROP_TIME = 0.5;
const JUMP_HEIGHT = 80;

/** Walks down to the treasure, and back up with a box of it. */
@RegisterClass('TrapDefenseMonster')
export class TrapDefenseMonster extends BaseComponent {
  @field spine!: SpinePlayer;
  @field box!: Node;
  @field hpBar!: ProgressBar;
  private hp = MAX_HP;
  /** In `pathPoints`: the one that it approaches. */
  private pathIndex = 0;
  /** 1 to the treasure, -1 back. */
  private dir = 1;
  private lastPoint!: PathPoint;
  private moveTween?: Tween;

  /** It takes a box that lies about. */
  get wantsBox(): boolean {
    return this.hp > 0 && !this.box.active;
  }

  /** At the entrance, as if it had never been there. */
  respawn(): void {
    const { spine, hpBar } = this;
    this.hp = MAX_HP;
    hpBar.progress = 1;
    this.box.active = false;
    showFigure(spine, ResPath.modelPath('monster_3/monster_3'));
    this.dir = 1;
    this.pathIndex = 1;
    this.lastPoint = pathPoints[0]!;
    this.moveToNext();
  }

  // ---------------------------------------------------------------- the way

  private moveToNext(): void {
    const { node, lastPoint: from } = this;
    const to = pathPoints[this.pathIndex]!;
    this.moveTween?.stop();
    node.opacity = 255; // it may have been called back in a gate
    faceTo(this.spine.node, to.x - node.x);
    this.moveTween = this.wayTo(to, from)
      .call(() => this.arrive())
      .start();
  }

  private wayTo(to: PathPoint, from: PathPoint): Tween {
    const { node } = this;
    const { x, y } = to;
    const way = tween(node);
    if (from.y === y) return way.to(Math.abs(x - node.x) / SPEED, { x });
    if (from.isHide && to.isHide) {
      return way.delay(FADE_TIME).set({ opacity: 10 }).delay(FADE_TIME).set({ opacity: 255, x, y });
    }
    const aside = { easing: 'quadOut' } as const;
    if (this.dir > 0) return way.to(SIDE_TIME, { x, y: from.y + JUMP_HEIGHT }, aside).to(DROP_TIME, { y });
    return way.to(DROP_TIME, { y: y + JUMP_HEIGHT }).to(SIDE_TIME, { x, y }, aside);
  }

  private arrive(): void {
    const last = pathPoints.length - 1;
    this.lastPoint = pathPoints[this.pathIndex]!;
    if (this.dir > 0 && this.pathIndex === last) {
      this.dir = -1;
      this.box.active = true;
    }
    this.pathIndex += this.dir;
    if (this.pathIndex >= 0) this.moveToNext();
    else TrapDefenseModel.Ins.emit(TrapDefenseEventType.MonsterEscaped);
  }

  /** One that another monster has dropped. It turns back from where it is. */
  pickUpBox(): void {
    const { x, y } = this.node;
    this.box.active = true;
    this.dir = -1;
    const behind = pointBehind({ x, y });
    if (behind !== undefined) this.pathIndex = behind;
    this.lastPoint = { x, y, row: 0 };
    this.moveToNext();
  }

  pause(): void {
    this.moveTween?.stop();
  }

  resume(): void {
    if (this.hp > 0) this.moveToNext();
  }

  // ---------------------------------------------------------------- blows

  /** It falls when its last hurt is over. */
  damage(amount: number): void {
    const { node, spine } = this;
    if (!node.activeInHierarchy) return; // the blow comes too late
    this.hp -= amount;
    this.hpBar.progress = this.hp / MAX_HP;
    TrapDefenseModel.Ins.showDamage(amount, node);
    if (this.hp <= 0) this.moveTween?.stop();
    spine.timeScale = 1.5;
    spine.playOnce(ModelActionName.SK, () => (this.hp > 0 ? stand(spine) : this.die()));
  }

  private die(): void {
    const { x, y } = this.node;
    const model = TrapDefenseModel.Ins;
    model.onMonsterKilled();
    if (this.box.active) model.emit(TrapDefenseEventType.BoxDropped, { x, y } satisfies PointLike);
    model.monsters.hide(this.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.moveTween?.stop();
    this.spine.setCompletionListener(undefined);
    this.box.active = false;
  }
}
