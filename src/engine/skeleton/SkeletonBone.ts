import type { Bone } from '@esotericsoftware/spine-core';
import type { Node } from '../Node';

/** A bone of one skeleton. Its place is counted from its parent; before the first frame it is the setup pose's. */
export class SkeletonBone {
  isOff = false;
  node?: Node;

  constructor(
    private readonly core: Bone,
    private readonly changed: () => void,
  ) {}

  get name(): string {
    return this.core.data.name;
  }

  get x(): number {
    return this.core.pose.x;
  }

  get y(): number {
    return this.core.pose.y;
  }

  get scaleX(): number {
    return this.core.pose.scaleX;
  }

  get scaleY(): number {
    return this.core.pose.scaleY;
  }

  /** From the skeleton's origin, as of the last frame. */
  get worldX(): number {
    return this.core.appliedPose.worldX;
  }

  get worldY(): number {
    return this.core.appliedPose.worldY;
  }

  /** Switched off, it hides its slots and everything below it. */
  get active(): boolean {
    return this.core.active;
  }

  set active(active: boolean) {
    if (this.isOff === !active) return;
    this.isOff = !active;
    this.changed();
  }

  moveNode(): void {
    const { node, core } = this;
    if (!node) return;
    const pose = core.appliedPose;
    node.active = core.active;
    node.setPosition(pose.worldX, pose.worldY);
    node.angle = pose.getWorldRotationX();
    node.setScale(pose.getWorldScaleX(), pose.getWorldScaleY());
  }

  release(): void {
    this.node?.destroy();
  }
}
