import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import type { BtnColor } from '../../../data/BtnColor';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { EffectIconItem } from '../../../ui/common/item/EffectIconItem';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

export interface CardOffer {
  name: string;
  picture: string;
  rewards: readonly Thing[];
  /** They have a tick. */
  isObtained: boolean;
  /** Ingots. */
  dailyAmount: number;
  /** Shown in place of the button. */
  daysLeft?: number;
  button?: readonly [text: string, color: BtnColor];
  press(): void;
}

const OBTAINED = ResPath.commonPath('tick');
/** So many rewards have room at their full size. */
const ROOM = 2.6;

/** One of the two cards of `ActMonthCardView`. */
@RegisterClass('ActMonthCardItem')
export class ActMonthCardItem extends BaseItem<CardOffer> {
  @field picture!: GameSprite;
  @field cardName!: GameLabel;
  @field rewards!: LayoutListView<EffectIconItem>;
  @field amount!: GameLabel;
  @field daysNode!: Node;
  @field lb_days!: GameLabel;
  @field btn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn, TouchEventType.Click, () => this.data.press());
  }

  override onRefresh(): void {
    const { name, picture, rewards, isObtained, dailyAmount, daysLeft, button } = this.data;
    this.picture.source = ResPath.extPath('card', picture);
    this.cardName.string = name;
    this.rewards.items = EntityConfigUtil.toEntityRecords(rewards).map(vo => ({
      vo,
      chosen: isObtained,
      choseSource: isObtained ? OBTAINED : '',
    }));
    this.rewards.node.setScale(Math.min(1, ROOM / rewards.length));
    this.amount.string = String(dailyAmount);
    this.daysNode.active = daysLeft !== undefined;
    this.lb_days.string = `${daysLeft}天`;
    this.btn.node.active = button !== undefined;
    if (button) [this.btn.string, this.btn.color] = button;
  }
}
