import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { Color } from '../../../engine/Color';
import { LabelOutline } from '../../../engine/components/LabelOutline';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemNeedIcon } from '../../../ui/common/item/ItemNeedIcon';
import type { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { LayoutListView } from '../../../ui/list/LayoutListView';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActRegistry } from '../../ActRegistry';
import { perksOf, showCardButton } from './cardLook';
import type { Card } from './cards';

interface CardRow {
  card: Card;
  press(): void;
}

interface Look {
  lead: string;
  leadColor: string;
  lineColor: string;
  outlineColor: string;
  bg: string;
  picture: string;
}

const dayLook = { lead: '激活享权益:', leadColor: '#8A2BE2' };
const looks: { readonly [id: number]: Look | undefined } = {
  [EATYE.Act92]: {
    lead: '永久享权益:',
    leadColor: '#D01818',
    lineColor: '#6B3920',
    outlineColor: '#FFF8A9',
    bg: 'row_light_gold',
    picture: 'card_gold_6',
  },
  [EATYE.Act9]: {
    ...dayLook,
    lineColor: '#422C74',
    outlineColor: '#FDD6FF',
    bg: 'row_light_purple',
    picture: 'card_purple_4',
  },
  [EATYE.Act1009]: {
    ...dayLook,
    lineColor: '#4A4886',
    outlineColor: '#A9FFFC',
    bg: 'row_light_cyan',
    picture: 'card_cyan_2',
  },
};

/** Where "每日可领" stands by itself, and before what there is each day. */
const [ALONE, BEFORE] = [50, -40];

/** One of the cards that `ActWelfareCardView` sells. */
@RegisterClass('ActWelfareCardItem')
export class ActWelfareCardItem extends BaseItem<CardRow> {
  @field bg_img!: GameSprite;
  @field picture!: GameSprite;
  @field name_lb!: GameLabel;
  @field leadLabel!: GameLabel;
  @field line1Label!: GameLabel;
  @field line2Label!: GameLabel;
  @field cardRewardList!: RewardStrip;
  @field dailyLabel!: GameLabel;
  @field dailyList!: LayoutListView<ItemNeedIcon>;
  @field daysNode!: Node;
  @field daysLabel!: GameLabel;
  @field get_btn!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.get_btn, TouchEventType.Click, () => this.data.press());
  }

  override onRefresh(): void {
    const { card } = this.data;
    const { id, isActive, days, daysLeft, daily, rewards } = card;
    this.name_lb.string = ActRegistry.Ins.getEntryText(id, 'des_title');
    this.showPerks(card);
    this.cardRewardList.things = isActive ? daily : rewards;
    this.daysNode.active = isActive && days > 0;
    this.daysLabel.string = `${daysLeft}天`;
    this.dailyLabel.node.active = !this.daysNode.active;
    this.dailyLabel.node.x = isActive ? ALONE : BEFORE;
    this.dailyLabel.string = isActive ? '每日可领' : '每日可领：';
    this.dailyList.node.active = !isActive;
    this.dailyList.items = daily.map(triple => ({ triple }));
    showCardButton(this.get_btn, card, ['领取', BtnColor.BLUE]);
  }

  private showPerks(card: Card): void {
    const { lead, leadColor, lineColor, outlineColor, bg, picture } = looks[card.id]!;
    const lines = perksOf(card);
    this.bg_img.source = ResPath.commonPath(bg);
    this.picture.source = ResPath.extPath('card', picture);
    this.leadLabel.string = lines[0] || lines[1] ? lead : '';
    this.line1Label.string = lines[0]!;
    this.line2Label.string = lines[1]!;
    for (const label of [this.leadLabel, this.line1Label, this.line2Label]) {
      label.node.color = Color.fromHex(label === this.leadLabel ? leadColor : lineColor);
      label.getComponent(LabelOutline)!.color = Color.fromHex(outlineColor);
    }
  }
}
