import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ProgressEvent } from '../../core/events/ProgressEvent';
import { PosPool } from '../../core/pool/PosPool';
import type { PointLike, Vec3 } from '../../engine/math';
import { SpeedMover } from '../widgets/SpeedMover';
import type { TimelineClipData } from './data/TimelineClipData';
import { TimelineClip } from './TimelineClip';

/** Seconds after which a unit that has not arrived is put where it should be. */
const SAFETY = 5;

type MoverArgs = [id: number, place: PointLike];

/** Walks a unit to a point. Subclasses say in `onPlay` who goes where. */
@RegisterClass('MoveToClip')
export abstract class MoveToClip<Data extends TimelineClipData = TimelineClipData> extends TimelineClip<Data> {
  protected unitId = 0;
  private safety = SAFETY;
  private target?: Vec3;
  private mover?: SpeedMover;

  /** From its place in the formation. Without a unit that has a place, the clip is over. */
  protected startMove(unitId: number, to: Readonly<Vec3>, unitsPerSecond: number): void {
    this.moveFrom(unitId > 0 ? this.owner?.initPosOf(unitId) : undefined, unitId, to, unitsPerSecond);
  }

  /** `from` goes back to the pool. */
  protected moveFrom(from: Vec3 | undefined, unitId: number, to: Readonly<Vec3>, unitsPerSecond: number): void {
    this.letGo();
    this.unitId = unitId;
    if (!from) {
      this.end();
      return;
    }
    this.target = PosPool.Ins.impl(to);
    this.mover = new SpeedMover();
    this.mover.init(unitId, from, to, unitsPerSecond);
    this.mover.on(ProgressEvent.Update, this.onStep, this);
    this.mover.on(ProgressEvent.Done, this.arrive, this);
    PosPool.Ins.recover(from);
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    this.mover?.tick(dt);
    this.safety -= dt;
    if (this.safety < 0) this.arrive();
  }

  override duration(): number {
    return 0;
  }

  override finish(): void {
    this.letGo();
    super.finish();
  }

  private onStep(_mover: SpeedMover, [, place]: MoverArgs): void {
    this.owner?.setPos(this.unitId, place);
  }

  private arrive(): void {
    if (this.target) this.owner?.setPos(this.unitId, this.target);
    this.end();
  }

  private letGo(): void {
    PosPool.Ins.recover(this.target);
    this.target = undefined;
    this.mover?.finish();
    this.mover = undefined;
    this.safety = SAFETY;
  }
}
