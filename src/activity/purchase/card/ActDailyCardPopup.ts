import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActRegistry } from '../../ActRegistry';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { ActDailyCardLineItem, CardLine } from './ActDailyCardLineItem';
import { showCardButton } from './cardLook';
import { cardOf } from './cardOf';
import type { Card } from './cards';
import { sampleDayCard } from './sampleCardPages';
import { riverCard } from './sampleCards';
import { useCard } from './useCard';

/** Unless it is configured otherwise. */
const DAYS = 30;
/** So many lines have room at their full size. */
const ROOM = 4;

/** The card for masters of the river. */
@RegisterClass('ActDailyCardPopup')
export class ActDailyCardPopup extends BaseActPopup {
  readonly lines = this.c('lines', LayoutListView<ActDailyCardLineItem>);
  readonly reday = this.c('reday', GameLabel);
  readonly btnNode = this.c('btnNode', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const card = cardOf(this.code);
    this.btnNode.node.active = card !== undefined;
    if (!card) return;
    const lines = linesOf(card);
    this.lines.items = lines;
    this.lines.node.setScale(Math.min(1, ROOM / lines.length));
    this.reday.string = card.isActive ? `剩余${card.daysLeft}天` : `持续${card.days || DAYS}天`;
    showCardButton(this.btnNode, card, ['每日可领', BtnColor.BLUE]);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.btnNode, TouchEventType.Click, () => {
      const name = ActRegistry.Ins.getEntryText(this.code, 'des_title');
      useCard(cardOf(this.code), name, () => this.act({}));
    });
  }
}

const linesOf = ({ rewards, daily, factor }: Card): CardLine[] => [
  ...rewards.slice(0, 1).map(gain => ({ name: '立即获得', gain })),
  ...daily.map(gain => ({ name: '每日可领', gain })),
  { name: '魂师经验', gain: `${factor / 100}倍` },
];

sampleArgs(ActDailyCardPopup, () => sampleDayCard(EATYE.Act1109, riverCard));
