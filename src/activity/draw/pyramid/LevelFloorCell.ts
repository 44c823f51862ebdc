import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { FloorPrize } from './levelFloors';

export interface LevelFloorCellData {
  prize: FloorPrize;
  isGet: boolean;
  /** Of the grand prize: it opens the next level. */
  onClaim?(): void;
}

@RegisterClass('LevelFloorCell')
export class LevelFloorCell extends BaseItem<LevelFloorCellData> {
  @field icon!: ItemIcon;
  @field rarity!: SpinePlayer;
  @field light!: SpinePlayer;

  private get leadsOn(): boolean {
    return this.data.isGet && this.data.onClaim !== undefined;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.icon.node, 'touch-end', () => {
      if (this.leadsOn) this.data.onClaim!();
    });
  }

  override onRefresh(): void {
    const { prize, isGet } = this.data;
    const [, [[kind = 0, code = 0, num = 0] = []], , type] = prize;
    const { leadsOn } = this;
    this.light.setCompletionListener(undefined);
    this.light.node.active = leadsOn;
    if (leadsOn) this.light.play('idle2', true);
    this.icon.touchEnabled = !leadsOn;
    this.icon.data = { kind, code, num };
    NodeUtil.setGrey(this.icon.node, isGet && !leadsOn);
    this.rarity.node.active = type === 1 || type === 2;
  }

  /** It lights up, and then shows what has become of it. */
  revealCell(data: LevelFloorCellData): void {
    this.light.node.active = true;
    this.light.playOnce('idle', () => {
      this.data = data;
    });
  }
}
