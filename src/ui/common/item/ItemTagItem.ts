import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { EntityRecord } from '../../../net/entity/ItemEntity';
import type { GameLabel } from '../../widgets/GameLabel';
import type { GameSprite } from '../../widgets/GameSprite';
import type { ItemIcon } from './ItemIcon';

interface TaggedItem {
  base: EntityRecord;
  /** "稀有" and "限定" have a tag. */
  rarity?: string;
  /** How many are left. */
  num?: number | null;
}

const tags: Readonly<Record<string, string>> = { 稀有: 'badge_rare', 限定: 'tag_limited' };
const SCALE = 0.95;

/** A prize that there may be few of. */
@RegisterClass('ItemTagItem')
export class ItemTagItem extends BaseComponent {
  @field item!: ItemIcon;
  /** The tag. */
  @field icon!: GameSprite;
  @field left!: GameLabel;

  set data(data: TaggedItem | undefined) {
    if (!data) return;
    const { base, rarity = '', num } = data;
    const tag = tags[rarity];
    this.item.data = base;
    this.item.node.setScale(SCALE);
    this.icon.node.active = tag !== undefined;
    if (tag) this.icon.source = ResPath.commonPath(tag);
    const isCounted = num !== undefined && num !== null;
    this.left.node.active = isCounted;
    if (isCounted) this.left.string = `剩余：${num}`;
  }

  setData(data: TaggedItem | undefined): void {
    this.data = data;
  }
}
