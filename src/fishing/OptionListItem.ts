import { RegisterClass } from '../core/base/RegisterClass';
import { Color } from '../engine/Color';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import { BaseItem } from '../ui/list/BaseItem';
import { PALE } from '../ui/prefabs/colors';
import type { GameSprite } from '../ui/widgets/GameSprite';

export interface ListOption {
  text: string;
  colour?: string;
  /** The path of a picture. */
  sprite?: string;
}

/** What the player can choose of a list that folds out. A tap tells the list. */
@RegisterClass('OptionListItem')
export class OptionListItem<Option extends ListOption = ListOption> extends BaseItem<Option> {
  @field override touchable = true;
  @field label!: Label;
  @field picture?: GameSprite;

  override onRefresh(): void {
    const { text, colour, sprite } = this.data;
    this.label.string = text;
    this.label.node.color = Color.fromHex(colour ?? PALE);
    if (sprite && this.picture) this.picture.source = sprite;
  }
}
