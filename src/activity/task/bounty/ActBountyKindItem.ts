import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { Bobbing } from '../../../ui/widgets/Bobbing';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

interface BountyKindRow {
  name: string;
  /** Paths of pictures. */
  icon: string;
  scene: string;
  isPicked: boolean;
  /** The player has taken on another one. */
  dimmed: boolean;
  onTap(): void;
}

/** A kind of bounty, on its notice. */
@RegisterClass('ActBountyKindItem')
export class ActBountyKindItem extends BaseItem<BountyKindRow> {
  @field name_1!: Label;
  @field bg!: GameSprite;
  @field kindIcon!: GameSprite;
  @field selectFrame!: Node;
  @field dimCover!: Node;
  @field bobbing!: Bobbing;

  override onRefresh(): void {
    const { name, icon, scene, isPicked, dimmed } = this.data;
    this.name_1.string = name;
    this.kindIcon.source = icon;
    this.bg.source = scene;
    this.selectFrame.active = isPicked;
    this.dimCover.active = dimmed;
    this.bobbing.enabled = isPicked;
  }

  override onTouch(): void {
    this.data.onTap();
  }
}
