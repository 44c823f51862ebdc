import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { ResMgr } from '../../../core/res/ResMgr';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';
import { Copies } from '../../../minigame/score/Copies';
import { LAST_LOOK } from '../../../minigame/score/ScoreGame';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { FruitBall } from './FruitBall';
import { dropSequence, type FruitMergeRules, fruitPictures, fruitSize } from './fruitMerge';

/** Between the line and the fruits that hang above it. */
const GAP = 10;
/** Seconds between a fruit and the next. */
const PAUSE = 0.5;
/** Seconds to the line, and to where the finger is. */
const DESCENT = 0.1;
/** Seconds after the last one, in which fruits still merge. */
const FINALE = 5;
/** Merges that may be seen at once. */
const BURSTS = 6;
const BURST_SIZE = 200;

/**
 * A basket into which the player drops fruits. `setup` empties it, `play` begins, and `onOver` gets the score when all have
 * been dropped or one lies above the line.
 */
@RegisterClass('FruitBoard')
export class FruitBoard extends BaseComponent {
  /** Templates. */
  @field fruit!: Node;
  @field burst!: Node;
  /** A fruit above it ends the game. */
  @field line!: Node;
  /** How many are to come. */
  @field left!: Label;
  /** Between two games they are the window's. */
  @field caption!: Label;
  @field number!: Label;
  score = 0;
  /** All are dropped: who leaves now has played to the end. */
  isOver = false;

  private balls!: Copies;
  private bursts!: Copies;
  private rules!: FruitMergeRules;
  private sequence: readonly number[] = [];
  private dropIndex = 0;
  private waiting?: FruitBall;
  private preview?: FruitBall;
  private onOver?: (score: number) => void;

  override onLoad(): void {
    super.onLoad();
    this.balls = new Copies(this.fruit);
    this.bursts = new Copies(this.burst);
    ResMgr.resInstance.preload(fruitPictures);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-start', this.drop);
  }

  /** Makes all that a game needs, so that nothing has to be made while it runs. */
  setup(rules: FruitMergeRules): void {
    this.rules = rules;
    this.clear();
    const [, , , , count] = rules;
    for (let i = 0; i < count; i++) this.balls.show(this.line);
    for (let i = 0; i < BURSTS; i++) this.bursts.show(this.line);
    this.clear();
  }

  play(onOver: (score: number) => void): void {
    this.onOver = onOver;
    this.sequence = dropSequence(this.rules);
    this.caption.string = '得分';
    this.addScore(0);
    this.showLeft();
    this.left.node.parent!.active = true;
    this.hangNext();
  }

  private clear(): void {
    this.unscheduleAll();
    for (const node of this.balls.shown) stopTweens(node);
    this.balls.hideAll();
    this.bursts.hideAll();
    stopTweens(this.line);
    this.line.opacity = 255;
    this.left.node.parent!.active = false;
    this.waiting = this.preview = undefined;
    this.dropIndex = this.score = 0;
    this.isOver = false;
  }

  // ---------------------------------------------------------------- above the line

  /** The next fruit comes down to the line, and the one after it is seen above. */
  private hangNext(): void {
    const [kind, next] = this.sequence.slice(this.dropIndex);
    if (kind === undefined) {
      this.isOver = true;
      this.scheduleOnce(this.end, FINALE);
      return;
    }
    const size = fruitSize(kind);
    const y = this.line.y + GAP + size / 2;
    const isFirst = !this.preview; // it waits: who taps the start button twice doesn't mean to drop it
    const fruit = this.preview ?? this.hang(kind, y);
    this.preview = undefined;
    tween(fruit.node)
      .to(isFirst ? PAUSE : DESCENT, { y })
      .call(() => {
        this.waiting = fruit;
      })
      .start();
    if (next === undefined) return;
    this.preview = this.hang(next, y + size / 2 + GAP + fruitSize(next) / 2);
    if (!isFirst) grow(this.preview.node, 0.3, DESCENT);
  }

  private hang(kind: number, y: number, x = 0): FruitBall {
    const fruit = this.balls.show({ x, y }).getComponent(FruitBall)!;
    fruit.hang(kind);
    return fruit;
  }

  /** Where the finger is, but not through the sides of the basket. */
  private drop({ location }: NodeTouchEvent): void {
    const fruit = this.waiting;
    if (!fruit) return;
    this.waiting = undefined;
    this.dropIndex++;
    this.showLeft();
    const room = this.line.width / 2 - fruit.radius;
    const x = MathUtil.clamp(this.node.toLocal(location).x, -room, room);
    tween(fruit.node)
      .to(DESCENT, { x }, { easing: 'quadOut' })
      .call(() => fruit.fall())
      .start();
    this.scheduleOnce(this.hangNext, PAUSE);
  }

  private showLeft(): void {
    this.left.string = String(this.sequence.length - this.dropIndex);
  }

  // ---------------------------------------------------------------- in the basket

  /** Two of the largest stay as they are. */
  merge(fruit: FruitBall, other: FruitBall): void {
    const kind = fruit.id + 1;
    if (kind === fruitPictures.length) return;
    const [x, y] = [(fruit.node.x + other.node.x) / 2, (fruit.node.y + other.node.y) / 2];
    this.flash(x, y, other.node.width);
    for (const { node } of [fruit, other]) this.balls.hide(node);
    const [, , points] = this.rules[0][kind]!;
    this.addScore(points);
    // The contacts of this step may still speak of the two.
    this.scheduleOnce(() => {
      const merged = this.hang(kind, y, x);
      merged.fall();
      grow(merged.node, 0.5);
    });
  }

  private flash(x: number, y: number, size: number): void {
    const burst = this.bursts.show({ x, y });
    burst.setScale(size / BURST_SIZE);
    burst.getComponent(SpinePlayer)!.playOnce('hit', () => this.bursts.hide(burst));
  }

  private addScore(points: number): void {
    this.score += points;
    this.number.string = `${this.score}分`;
  }

  /** A fruit that has come to rest reaches up to there. */
  checkLine(top: number): void {
    const { line } = this;
    if (top <= line.y) return;
    this.unscheduleAll();
    this.waiting = undefined;
    for (const node of this.balls.shown) node.getComponent(FruitBall)!.halt();
    const blink = LAST_LOOK / 4;
    tween(line).to(blink, { opacity: 30 }).to(blink, { opacity: 255 }).repeatForever().start();
    this.end();
  }

  private end(): void {
    this.isOver = true;
    this.onOver?.(this.score);
  }
}

/** From nothing to its size. */
function grow(node: Node, seconds: number, delay = 0): void {
  node.setScale(0);
  tween(node).delay(delay).to(seconds, { scaleX: 1, scaleY: 1 }, { easing: 'backOut' }).start();
}
