import type { Thing } from '../../../bag/item/ItemTable';
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import { Color } from '../../../engine/Color';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { IconClickType } from '../../../net/entity/IconClickType';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { TagDrawItemType, type TagPrize } from './tagDraw';

const TAG_COLOR = Color.fromHex('#ffe467');

/** A prize on the wheel, with a tag when there are not many of it. */
@RegisterClass('TagDrawSlotItem')
export class TagDrawSlotItem extends BaseComponent {
  @field icon!: GameSprite;
  @field num!: GameLabel;
  @field tagGround!: Node;
  @field tagLb!: GameLabel;
  private thing?: Thing;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', () => showThing(this.thing, this.node));
  }

  /** `left`: how many of it there still are, when that is known. */
  show({ kind, reward: [thing] }: TagPrize, left?: number): void {
    this.thing = thing;
    this.icon.source = thing ? (EntityFactory.Ins.createByType(thing[0], thing[1])?.icon ?? '') : '';
    this.num.string = thing ? NumFormat.formatNum(thing[2], 'X') : '';
    this.tagGround.active = kind === TagDrawItemType.Only || kind === TagDrawItemType.Limit;
    this.tagLb.string = kind === TagDrawItemType.Only ? '唯一' : `限:${left ?? '--'}`;
    this.tagLb.node.color = TAG_COLOR;
    NodeUtil.setGrey(this.node, kind === TagDrawItemType.Limit && left === 0);
  }
}

/** Tells what it is. */
export function showThing(thing: Thing | undefined, at: Node): void {
  if (!thing) return;
  const [kind, code, num] = thing;
  const { width, height } = at;
  EntityFactory.Ins.create({ kind, code, num })?.showTip(IconClickType.Detial, { ...at.toWorld(), width, height });
}
