import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

/** Keeps a child of its node on a bone of a skeleton, wherever that moves. */
@RegisterClass('BoneFollower')
export class BoneFollower extends BaseComponent {
  @field follower?: Node;
  @field spine?: SpinePlayer;
  @field boneName = '';

  override lateUpdate(): void {
    const bone = this.spine?.boneNode(this.boneName);
    if (!this.follower || !bone?.activeInHierarchy) return;
    const { x, y } = this.node.toLocal(bone.toWorld());
    this.follower.setPosition(x, y);
  }
}
