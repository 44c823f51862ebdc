import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { ProfileKind } from '../../data/GameConst';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import { INK } from '../../ui/prefabs/colors';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { FishingModule } from '../FishingModule';
import { FishingProxy } from '../FishingProxy';
import type { FishingSetRow } from '../fishingTables';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import type { HandBookSpiritItem } from './HandBookSpiritItem';

/** Spirits that belong together. Who has caught all of them may activate the set, which makes all heroes stronger. */
@RegisterClass('HandBookSetItem')
export class HandBookSetItem extends BaseItem<FishingSetRow> {
  @field nameLabel!: GameLabel;
  @field spirits!: ScrollListView<HandBookSpiritItem>;
  @field rewards!: LayoutListView<PrefixNumLabel>;
  @field activateBtn!: ColorBtn;
  @field redDot!: Node;
  @field activated!: Node;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.activateBtn, TouchEventType.Click, this.activate);
  }

  override onRefresh(): void {
    const { code: set, island, name, setSpirits, rewardAttrs } = this.data;
    const { handbook } = FishingModule.Ins;
    const isComplete = handbook.isComplete(this.data);
    const isActivated = handbook.isActivated(set);
    this.nameLabel.string = name;
    this.spirits.updateItems(listOf(setSpirits).map(spirit => ({ island, set, spirit })));
    this.rewards.items = listOf(rewardAttrs).map(([kind, value]) => ({
      kind,
      value,
      attrKind: ProfileKind.Player,
      separator: ':',
      valuePrefix: '+',
      toFixed: 2,
      nameColor: INK,
      valueColor: '#a8432a',
    }));
    this.activateBtn.node.active = !isActivated;
    this.activateBtn.color = isComplete ? BtnColor.GREEN : BtnColor.GRAY;
    this.redDot.active = isComplete && !isActivated;
    this.activated.active = isActivated;
  }

  private activate(): void {
    if (FishingModule.Ins.handbook.isComplete(this.data)) FishingProxy.Ins.activateSet({ code: this.data.code });
    else toast.show('未达到解锁条件');
  }
}
