import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ProgressEvent } from '../../core/events/ProgressEvent';
import { PosPool } from '../../core/pool/PosPool';
import type { PointLike } from '../../engine/math';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { Side } from '../../ui/clips/Side';
import { TimelineClip } from '../../ui/clips/TimelineClip';
import { SpeedMover } from '../../ui/widgets/SpeedMover';
import { AppearKind } from '../BattleViewEnum';

/** How far the ground scrolls while the player's units run. */
export const SCROLL_WAY = 851;
/** How far away those who march in begin. */
const MARCH_WAY = 400;
/** Units per second. */
const SPEED = 1000;

@RegisterClass('AppearClipData')
export class AppearClipData extends TimelineClipData {
  entityIds: readonly number[] = [];
  appearKind = AppearKind.Normal;
}

/** The units come onto the field. Those on the right always appear in their places. */
@RegisterClass('AppearClip')
export class AppearClip extends TimelineClip<AppearClipData> {
  private movers: SpeedMover[] = [];

  protected override onPlay(): void {
    const { owner, data } = this;
    this.dropMovers();
    if (!owner) return;
    const { appearKind: kind } = data;
    for (const id of data.entityIds) {
      const isLeft = owner.sideOf(id) === Side.Left;
      const home = owner.initPosOf(id);
      if (home && isLeft && kind === AppearKind.MarchIn) {
        this.move({ x: home.x - MARCH_WAY, y: home.y }, home, place => owner.setPos(id, place));
      } else owner.setPos(id, home ?? { x: 0, y: 0 });
      PosPool.Ins.recover(home);
      if (!isLeft && kind !== AppearKind.Normal) owner.appear(id);
      else owner.moveAction(id, isLeft && runsIn.includes(kind) ? 1 : 0);
    }
    if (kind === AppearKind.ScrollIn || kind === AppearKind.ScrollInStay) this.scroll();
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    for (const mover of this.movers) mover.tick(dt);
    if (!this.movers.every(({ isDone }) => isDone)) return;
    const { appearKind: kind, entityIds } = this.data;
    for (const id of entityIds) {
      const stays = this.owner?.sideOf(id) === Side.Right && kind === AppearKind.ScrollInStay;
      if (kind !== AppearKind.Normal && !stays) this.owner?.moveAction(id, 0);
    }
    this.end();
  }

  override finish(): void {
    this.dropMovers();
    super.finish();
  }

  /** The ground goes by, and then is as it was. */
  private scroll(): void {
    const from = this.owner?.bgOffset();
    if (!from) return;
    const end = { x: from.x - SCROLL_WAY, y: from.y };
    this.move(from, end, place => this.owner?.setBgOffset(place.x <= end.x ? { x: 0, y: 0 } : place));
  }

  private move(from: PointLike, to: PointLike, step: (place: PointLike) => void): void {
    const mover = new SpeedMover();
    mover.init(this.movers.length, from, to, SPEED);
    const onStep = (_mover: SpeedMover, [, place]: [id: number, place: PointLike]) => step(place);
    mover.on(ProgressEvent.Update, onStep, this);
    mover.on(ProgressEvent.Done, onStep, this);
    step(from);
    this.movers.push(mover);
  }

  private dropMovers(): void {
    for (const mover of this.movers) mover.finish();
    this.movers = [];
  }
}

const runsIn: readonly AppearKind[] = [AppearKind.ScrollIn, AppearKind.ScrollInStay, AppearKind.MarchIn];
