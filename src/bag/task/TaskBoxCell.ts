import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { TweenHolder } from '../../ui/widgets/TweenHolder';
import { TaskBoxState } from './TaskEnum';
import type { TaskBoxVo } from './TaskModule';

/** A box over the bar of points, shown by what is in it. */
@RegisterClass('TaskBoxCell')
export class TaskBoxCell extends BaseItem<TaskBoxVo> {
  @field icon!: ItemIcon;
  /** Turns behind a box that can be opened. */
  @field glow!: TweenHolder;
  @field mark!: Node;
  @field tickImg!: Node;
  @field expLb!: GameLabel;

  override onRefresh(): void {
    const { cfg, status } = this.data;
    const isClaimable = status === TaskBoxState.Achieve;
    this.icon.loader = cfg.rewards?.entites.get(0);
    this.icon.touchEnabled = !isClaimable;
    this.glow.node.active = isClaimable;
    if (isClaimable) this.glow.tween = tween(this.glow.node).by(6, { angle: -360 }).repeatForever().start();
    this.mark.active = isClaimable;
    this.tickImg.active = status === TaskBoxState.Geted;
    this.expLb.string = String(cfg.points);
  }
}
