import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ToyRecord } from '../../net/records/ToyRecord';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PALE } from '../../ui/prefabs/colors';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { attrSlotCount } from '../toyRules';
import type { ToyChoiceSlotItem } from './ToyChoiceSlotItem';
import { toySlots } from './toySlots';

/** One of the two treasures that exchange their attributes. */
export class ToyExchangeSide extends NodePanel {
  private readonly button = this.c('toyBtn', ScaleButton);
  private readonly icon = this.c('toyItem', ItemIcon);
  private readonly toyName = this.c('toyName', GameLabel);
  private readonly slots = this.c('slots', LayoutListView<ToyChoiceSlotItem>);
  private readonly count = this.c('count', GameLabel);
  /** A slot was tapped. */
  onToggle?: (slot: number) => void;
  /** The treasure was tapped, or its empty place. */
  onPick?: () => void;

  protected override onShow(): void {
    this.listen(this.button, TouchEventType.Click, () => this.onPick?.());
    this.listen(this.slots.node, ListViewEnum.ItemSelected, (index: number) => this.onToggle?.(index + 1));
  }

  /** `limit` slots are to be chosen; with 0 there is no choice. */
  override refresh(toy: ToyRecord | undefined, limit: number, chosen: readonly number[]): void {
    const { icon, toyName } = this;
    icon.node.active = toy !== undefined;
    if (toy) icon.data = { kind: EntityType.Toy, code: toy.code, uuid: toy.uuid, originData: toy };
    toyName.string = toy ? icon.loader!.name : '请选择宝物';
    toyName.node.color = Color.fromHex(toy ? EntityConfigUtil.qualityColor(icon.loader!.quality) : PALE);
    this.slots.items = toySlots.slice(0, attrSlotCount(toy?.code ?? 0)).map(slot => ({
      attr: toy?.randomAttrs?.getByKey(slot),
      canChoose: limit > 0,
      isChosen: chosen.includes(slot),
    }));
    this.count.string = limit ? `已选${chosen.length}/${limit}属性` : '';
  }
}
