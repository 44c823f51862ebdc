import { type LateTicker, TickMgr } from '../../../core/time/TickMgr';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { ModelActionName, SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { BoardCellHolder, BoardCellVo } from '../../../ui/widgets/BoardCellHolder';

const RUN = 'paobu';

/** The player's figure. */
export class BoardRoleVo extends BoardCellVo {
  /** Of its skeleton. */
  resPath = '';
  /** It looks to the left. */
  isFlip = false;
}

/** A figure that walks over a board, from point to point. */
export class BoardWalker extends BoardCellHolder<BoardRoleVo> implements LateTicker {
  /** Units a second. */
  static readonly SPEED = 400;

  onArrive?: () => void;
  private role!: SpineModelComponent;
  private path: PointLike[] = [];
  private next?: PointLike;
  private speed = BoardWalker.SPEED;

  override init(vo: BoardRoleVo, entity: Node, parent: Node): void {
    super.init(vo, entity, parent);
    this.role = entity.getChild('role')!.getComponent(SpineModelComponent)!;
    this.resPath = vo.resPath;
    this.face(vo.isFlip);
  }

  set resPath(path: string) {
    this.role.source = path;
  }

  moveTo(path: readonly PointLike[], speed = BoardWalker.SPEED): void {
    this.path = [...path];
    this.speed = speed;
    this.next = undefined;
    this.role.loopAction(RUN);
    TickMgr.Ins.addLateTicker(this);
  }

  /** At once, and whatever way it was on. */
  standAt({ x, y }: PointLike, looksLeft: boolean): void {
    this.stop();
    this.root!.setPosition(x, y);
    this.face(looksLeft);
  }

  stop(): void {
    TickMgr.Ins.removeLateTicker(this);
    this.role.loopAction(ModelActionName.DJ);
  }

  /** Each point begins with a whole step, so that short ways are as quick as long ones. */
  lateTick(dt: number): void {
    this.next ??= this.path.shift();
    const { next } = this;
    if (!next) {
      this.arrive();
      return;
    }
    const { x, y } = this.root!;
    const way = Math.hypot(next.x - x, next.y - y);
    const step = this.speed * dt;
    if (way > step) {
      if (next.x !== x) this.face(next.x < x);
      this.root!.setPosition(x + ((next.x - x) / way) * step, y + ((next.y - y) / way) * step);
    } else if (this.path.length) {
      this.next = undefined;
      this.lateTick(dt);
    } else {
      this.root!.setPosition(next.x, next.y);
      this.arrive();
    }
  }

  override destroy(): void {
    TickMgr.Ins.removeLateTicker(this);
    super.destroy();
  }

  private arrive(): void {
    this.stop();
    this.onArrive?.();
  }

  private face(isLeft: boolean): void {
    this.vo!.isFlip = isLeft;
    this.role.isFlipX = isLeft;
  }
}
