import { RegisterClass } from '../../core/base/RegisterClass';
import { ListViewEnum } from '../../core/enums/ListViewEnum';
import { NumFormat } from '../../core/text/NumFormat';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { EntityRecord } from '../../net/entity/ItemEntity';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { DoubleTap } from '../../ui/widgets/DoubleTap';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { Thing } from '../item/ItemTable';

export const ROW_HEIGHT = 88;

interface ChoiceReward extends EntityRecord {
  /** The player takes one of several. */
  choosable: boolean;
  selected: boolean;
}

const { Item, Hero, Toy, Rune, Magic } = EntityType;
/** A tap on their icon tells more. */
const detailed: readonly number[] = [Item, Hero, Toy, Rune, Magic];

/** One thing in a pack. */
@RegisterClass('ChoiceRewardCell')
export class ChoiceRewardCell extends BaseItem<ChoiceReward> {
  @field icon!: ItemIcon;
  @field nameLabel!: GameLabel;
  @field numLabel!: GameLabel;
  @field box!: Node;
  @field tick!: Node;

  override get selected(): boolean {
    return this.tick.active;
  }

  override set selected(selected: boolean) {
    this.tick.active = selected;
  }

  override onRefresh(): void {
    this.icon.data = this.data;
    this.icon.touchEnabled = detailed.includes(this.data.kind);
    this.nameLabel.string = this.icon.loader?.name ?? '';
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(this.icon.loader?.quality ?? 0));
    this.numLabel.string = NumFormat.formatNum(this.data.num, 'x');
    this.box.active = this.data.choosable;
  }

  override onTouch(): void {
    if (!this.data.choosable) return;
    DoubleTap.Ins.noteTurn();
    this.node.emit(ListViewEnum.ItemSelected, this.index, !this.selected);
  }
}

/**
 * Lists what is in a pack. No more than `maxRows` are seen at once: half a row tells that the list can be scrolled.
 * What the player has chosen stays, until the list is emptied.
 */
export function showContents(
  list: LayoutListView<ChoiceRewardCell>,
  things: readonly Thing[],
  choosable: boolean,
  maxRows: number,
): void {
  const [chosen] = list.getSelectedItems();
  list.items = things.map(([kind, code, num]): ChoiceReward => {
    return { kind, code, num, choosable, selected: kind === chosen?.kind && code === chosen.code };
  });
  list.node.height = Math.min(things.length, maxRows) * ROW_HEIGHT;
  list.node.active = things.length > 0;
}
