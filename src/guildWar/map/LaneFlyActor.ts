import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { type Tween, tween } from '../../engine/tween';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { SpineQualityType } from '../../ui/widgets/SpinePlayer';
import type { LaneActionKind, LaneStatus, LaneType } from '../GuildWarConst';
import { laneActorStates } from './laneActorStates';
import { type MapNodeVo, PlacedVo } from './PlacedVo';

export interface LaneModelVo extends MapNodeVo {
  modelPath: string;
  route: LaneType;
  /** How it leaves the lane. */
  action: LaneActionKind;
}

const SCALE = 0.4;
/** Seconds. */
const FLY_TIME = 0.8;
/** Degrees; it turns faster and faster. */
const FLY_TURN = 2450;

/** One soldier stands for all who fight for a guild on a lane. */
export class LaneFlyActor extends PlacedVo<LaneModelVo> {
  /** Units per second. */
  protected readonly speed: number = 140;
  private readonly model: SpineModelComponent;
  private way?: Tween;

  constructor(parent: Node, vo: LaneModelVo) {
    super(parent, vo);
    this.node.setScale(vo.team ? -SCALE : SCALE, SCALE);
    this.model = this.node.addComponent(SpineModelComponent);
    this.model.spineQuality = SpineQualityType.LOW;
    this.model.source = vo.modelPath;
  }

  standAt({ x, y }: PointLike, action: string): void {
    this.node.setPosition(x, y);
    this.node.angle = 0;
    this.playAction(action);
  }

  playAction(name: string): void {
    this.model.loopAction(name);
  }

  wait(seconds: number, done: () => void): void {
    this.go(tween(this.node).delay(seconds), done);
  }

  moveTo(points: readonly PointLike[], done: () => void): void {
    const way = tween(this.node);
    let { x, y } = this.node;
    for (const point of points) {
      way.to(Math.hypot(point.x - x, point.y - y) / this.speed, { x: point.x, y: point.y });
      ({ x, y } = point);
    }
    this.go(way, done);
  }

  flyTo({ x, y }: PointLike, done: () => void): void {
    const onUpdate = (node: Node, ratio: number) => {
      node.angle = FLY_TURN * ratio ** 2;
    };
    this.go(tween(this.node).to(FLY_TIME, { x, y }, { onUpdate }), done);
  }

  private go(way: Tween, done: () => void): void {
    this.way = way.call(done).start();
  }

  protected override stop(): void {
    this.way?.stop();
  }

  protected override enter(status: LaneStatus): void {
    laneActorStates[status](this);
  }
}
