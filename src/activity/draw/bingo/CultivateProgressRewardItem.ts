/*
 * Shows one goal on the progress bar and passes a tap on to `onClaim` while its reward can be
 * claimed. The state decides everything else: glow and dot for claimable, tick and grey for
 * received.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { GoodsState } from '../../../data/GoodsState';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { BingoGoal } from './bingoDraw';

export interface ProgressRewardData extends BingoGoal {
  onClaim(): void;
}

/** A reward for so many draws. */
@RegisterClass('CultivateProgressRewardItem')
export class CultivateProgressRewardItem extends BaseItem<ProgressRewardData> {
  @field icon!: ItemIcon;
  @field drawsLb!: GameLabel;
  @field gotSign!: Node;
  @field glow!: Node;
  @field dot!: Node;

  override onEnable(): void {
    super.onEnable();
    // Reads `data` at the time of the tap, so a listener set once here still follows later
    // refreshes.
    this.listen(this.icon.node, 'touch-end', () => {
      if (this.data.state === GoodsState.CANGET) this.data.onClaim();
    });
  }

  override onRefresh(): void {
    const { draws, reward, state } = this.data;
    const [kind = 0, code = 0, num] = reward ?? [];
    const canClaim = state === GoodsState.CANGET;
    const isGot = state === GoodsState.RECEIVED;
    this.icon.data = reward && { kind, code, num };
    // The icon's own touch is on only while a tap doesn't claim.
    this.icon.touchEnabled = !canClaim;
    this.drawsLb.string = String(draws);
    this.gotSign.active = isGot;
    this.glow.active = this.dot.active = canClaim;
    NodeUtil.setGrey(this.icon.node, isGot);
  }
}
