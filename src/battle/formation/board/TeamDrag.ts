import { drivers } from '../../../engine/drivers';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import { Vec2 } from '../../../engine/math';
import { GuideLockType, GuideModule } from '../../../guide/GuideModule';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { entityOf } from './HeroHeadItem';
import type { TeamHeroItem } from './TeamHeroItem';

/** A touch that is shorter, in milliseconds, and goes less far is a tap. */
const TAP_TIME = 700;
const TAP_WAY = 10;

/** During the tutorial the hero here can be dragged, and only to there. */
const LESSON_FROM = 4;
const LESSON_TO = 1;

/** A hero on its way to another position. Until it is dropped, the board shows how the team would stand then. */
export class TeamDrag {
  private uuid = '';
  private from = 0;
  /** The position that the hero would get; 0 while nobody is dragged. */
  over = 0;
  private finger = 0;
  private begunAt = 0;
  /** From the finger to the hero. */
  private grip = new Vec2();

  constructor(private readonly board: TeamHeroItem) {}

  /** Whose hero stands on that position now: the two would change places. */
  shownAt(pos: number): number {
    return pos === this.from ? this.over : pos;
  }

  /** The team has changed: if the hero stands elsewhere by now, it stays there. */
  check(): void {
    if (this.uuid && this.board.uuidAt(this.from) !== this.uuid) this.clear();
  }

  begin({ touchId, location }: NodeTouchEvent): void {
    const { board } = this;
    if (board.locked || this.uuid) return;
    const from = this.hits(location, LESSON_FROM).find(pos => board.uuidAt(pos));
    if (!from) return;
    this.uuid = board.uuidAt(from)!;
    this.from = this.over = from;
    this.finger = touchId;
    this.begunAt = drivers.clock.now();
    this.showGhost(location);
    board.redraw();
  }

  move({ touchId, location }: NodeTouchEvent): void {
    if (!this.uuid || touchId !== this.finger) return;
    this.follow(location);
    const over = this.hits(location, LESSON_TO)[0] ?? this.from;
    if (over === this.over) return;
    this.over = over;
    this.board.redraw();
  }

  /** A touch that ends elsewhere, or that the host takes away, drops the hero as well. */
  drop({ touchId, location, startLocation }: NodeTouchEvent): void {
    const { board, uuid, from } = this;
    if (!uuid || touchId !== this.finger) return;
    const [target = from] = this.hits(location, LESSON_TO);
    const isTap = drivers.clock.now() - this.begunAt < TAP_TIME && location.distance(startLocation) < TAP_WAY;
    this.cancel();
    if (target !== from) board.placeHero(uuid, target);
    else if (isTap && isAllowed(from, LESSON_TO)) board.tryRemove(uuid);
  }

  /** Nobody has moved. */
  cancel(): void {
    if (!this.uuid) return;
    this.clear();
    this.board.redraw();
  }

  private clear(): void {
    this.uuid = '';
    this.from = this.over = 0;
    if (this.board.ghost) this.board.ghost.node.active = false;
  }

  /** The positions at that place, the nearest first. */
  private hits(location: Vec2, lessonPos: number): number[] {
    const places = this.board.slots.map(({ node }, i) => ({ pos: i + 1, isHit: node.worldRect().contains(location) }));
    return places.flatMap(({ pos, isHit }) => (isHit && isAllowed(pos, lessonPos) ? pos : [])).reverse();
  }

  /** Where the hero stood. */
  private showGhost(location: Vec2): void {
    const { ghost, slots } = this.board;
    const hero = this.board.heroInfoOf(this.uuid);
    if (!ghost || !hero) return;
    ghost.node.position = ghost.node.parent!.toLocal(slots[this.from - 1]!.model.node.toWorld());
    this.grip = ghost.node.toWorld().sub(location);
    ghost.node.active = true;
    ghost.setModel(entityOf(hero).spine);
    NodeUtil.setGrey(ghost.node, hero.gray === true);
  }

  private follow(location: Vec2): void {
    const { ghost } = this.board;
    if (ghost) ghost.node.position = ghost.node.parent!.toLocal(location.add(this.grip));
  }
}

const isAllowed = (pos: number, lessonPos: number): boolean =>
  GuideModule.Ins.activeStep()?.lockBits !== GuideLockType.DragLock || pos === lessonPos;
