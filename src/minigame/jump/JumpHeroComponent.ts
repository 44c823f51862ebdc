import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RandomUtil } from '../../core/math/RandomUtil';
import type { Label } from '../../engine/components/Label';
import { easings } from '../../engine/easing';
import { field } from '../../engine/fields';
import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { Copies } from '../score/Copies';
import type { JumpAvatarComponent } from './JumpAvatarComponent';
import { JumpPlatformComponent } from './JumpPlatformComponent';
import { drawPlatform, type JumpConfig, JumpPlatformKind, pointsFor } from './jumpRules';

const START = new Vec2(-140, -140);
const SECOND = new Vec2(110, 0);
/** Seconds that a jump can be charged, and how far it goes for each. */
const LONGEST = 1.5;
const REACH = 500;
/** Of the curve's top. */
const LOWEST = 300;
const HIGHEST = 600;
/** So much farther the figure slides. */
const SLIDE = 25;
/** Of the power bar's fill. */
const POWER_WIDTH = 315;
/** From one platform to the next. */
const NEAR = 290;
const FAR = 450;
/** Those that stay behind the figure, and the one that it stands on. */
const KEPT = 5;
/** The middle between two platforms lies so far below that of the screen. */
const LOW = 230;

/**
 * The jumping game: who presses longer jumps farther. `setup` puts the first platforms there, `play` begins, and with the
 * fall `onOver` gets the score.
 */
@RegisterClass('JumpHeroComponent')
export class JumpHeroComponent extends BaseComponent {
  /** Holds platforms and figure, and moves with the way. */
  @field world!: Node;
  /** The template. */
  @field platform!: Node;
  /** Around a platform that comes down. */
  @field dust!: SpinePlayer;
  @field hero!: JumpAvatarComponent;
  @field scoreText!: Label;
  @field power!: Node;
  @field powerFill!: Node;
  isPlaying = false;
  score = 0;

  private config!: JumpConfig;
  private onOver?: (score: number) => void;
  /** The oldest first; the figure goes to the last one. */
  private platforms: JumpPlatformComponent[] = [];
  private copies!: Copies;
  /** Where the figure stands. */
  private standing = START;
  /** It can jump. */
  private isReady = false;
  /** Seconds, while the player presses. */
  private charge?: number;

  override onLoad(): void {
    super.onLoad();
    this.copies = new Copies(this.platform);
  }

  /** The board stands still until `play`. */
  setup(config: JumpConfig): void {
    const [types, , , , , , , , startType = types[0]![0]] = config;
    this.config = config;
    this.stop();
    this.copies.hideAll();
    this.platforms = [];
    this.world.setPosition(0, 0);
    this.setScore(0);
    this.scoreText.node.active = false;
    const kind = types.find(([type]) => type === startType)?.[1] ?? JumpPlatformKind.normal;
    for (const place of [START, SECOND]) this.place(startType, kind, place);
    this.hero.face(true);
    this.standing = START;
    this.hero.dropIn(START, () => {
      this.isReady = true;
    });
  }

  play(onOver: (score: number) => void): void {
    this.setup(this.config);
    this.onOver = onOver;
    this.isPlaying = true;
    this.power.active = this.scoreText.node.active = true;
  }

  /** Nobody hears of the end. */
  stop(): void {
    this.isPlaying = this.isReady = false;
    this.onOver = undefined;
    this.charge = undefined;
    this.power.active = false;
    this.powerFill.width = 0;
    stopTweens(this.world);
    this.hero.halt();
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-start', this.press);
    this.listen(this.node, 'touch-end', this.release);
    this.listen(this.node, 'touch-cancel', this.release);
  }

  override onDisable(): void {
    super.onDisable();
    this.stop();
  }

  // ---------------------------------------------------------------- the jump

  private press(): void {
    if (this.isPlaying && this.isReady) this.charge ??= 0; // a second finger changes nothing
  }

  override update(dt: number): void {
    if (this.charge === undefined) return;
    this.charge = Math.min(LONGEST, this.charge + dt);
    this.powerFill.width = POWER_WIDTH * easings.sineOut(this.charge / LONGEST);
    this.hero.node.y = this.standing.y - this.current.squash(dt);
  }

  /** A finger that has left the board, or was taken away, lets it jump as well. */
  private release(): void {
    const { charge, standing, current, next, hero } = this;
    if (charge === undefined) return;
    this.charge = undefined;
    this.isReady = false;
    current.springBack();
    const way = next.place.sub(standing).normalize();
    const end = standing.add(way.mul(REACH * charge));
    const top = standing.add(way.mul(0.65 * REACH * charge));
    top.y += Math.min(HIGHEST, Math.max(LOWEST, 2 * REACH * charge));
    hero.jump([standing, top, end], () => this.land(end, way));
  }

  private land(place: Vec2, way: Vec2): void {
    const { current, next, hero } = this;
    this.powerFill.width = 0;
    this.standing = place;
    if (current.contains(place)) this.isReady = true;
    else if (!next.contains(place)) this.die();
    else if (next.kind !== JumpPlatformKind.move) this.reach(place);
    else {
      const end = place.add(way.mul(SLIDE));
      this.standing = end;
      hero.slideTo(end, () => (next.contains(end) ? this.reach(end) : this.die()));
    }
  }

  private reach(place: Vec2): void {
    const { next } = this;
    const isCentre = next.isCentre(place);
    const points = pointsFor(this.config, next.kind, isCentre);
    this.setScore(this.score + points);
    this.hero.showPoints(points, isCentre);
    this.goOn();
  }

  private die(): void {
    const { onOver, score } = this;
    this.isPlaying = false;
    this.onOver = undefined;
    this.hero.fall();
    onOver?.(score);
  }

  private setScore(score: number): void {
    this.score = score;
    this.scoreText.string = String(score);
  }

  // ---------------------------------------------------------------- the way

  private get current(): JumpPlatformComponent {
    return this.platforms.at(-2)!;
  }

  private get next(): JumpPlatformComponent {
    return this.platforms.at(-1)!;
  }

  /** The way turns after each platform. */
  private goOn(): void {
    const from = this.next.place;
    const way = from.sub(this.current.place).normalize();
    way.x = -way.x;
    if (this.platforms.length > KEPT) this.copies.hide(this.platforms.shift()!.node);
    const [type, kind] = drawPlatform(this.config[0]);
    const place = from.add(way.mul(RandomUtil.randomRange(NEAR, FAR)));
    this.hero.face(way.x > 0);
    this.place(type, kind, place).drop(this.dust, () => this.follow(from.add(place).mul(0.5)));
  }

  private follow({ x, y }: Vec2): void {
    tween(this.world)
      .to(0.5, { x: -x, y: -y - LOW })
      .call(() => {
        this.isReady = true;
      })
      .start();
  }

  private place(type: number, kind: JumpPlatformKind, place: PointLike): JumpPlatformComponent {
    const platform = this.copies.show(place).getComponent(JumpPlatformComponent)!;
    platform.show(type, kind, this.config[4]);
    this.platforms.push(platform);
    return platform;
  }
}
