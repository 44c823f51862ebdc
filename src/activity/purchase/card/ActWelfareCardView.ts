import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import type { ActWelfareCardItem } from './ActWelfareCardItem';
import { welfareCards } from './CardActs';
import { showCardButton } from './cardLook';
import { cardOf, isCardDue } from './cardOf';
import { sampleWelfareCards } from './sampleCardPages';
import { useCard } from './useCard';

/** Cards that give something each day, and a gift for everybody. */
@RegisterClass('ActWelfareCardView')
export class ActWelfareCardView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  readonly cards = this.c('cards', ScrollListView<ActWelfareCardItem>);
  private readonly gift = this.g('gift');
  private readonly giftRewards = this.c('giftRewards', RewardStrip);
  readonly giftBtn = this.c('giftBtn', ColorBtn);

  protected override get shownActs(): readonly number[] {
    return [...welfareCards, EATYE.Act1092];
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    const cards = welfareCards.flatMap(id => cardOf(id) ?? []);
    this.cards.updateItems(cards.map(card => ({ card, press: () => this.press(card.id) })));
    const due = cards.findIndex(({ id }) => isCardDue(id));
    if (due >= 0) this.cards.scrollToIndex(due, 0.3);
    const gift = cardOf(EATYE.Act1092);
    this.gift.active = gift !== undefined;
    if (!gift) return;
    this.giftRewards.things = gift.daily;
    showCardButton(this.giftBtn, gift, ['领取', BtnColor.GREEN]);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.giftBtn, TouchEventType.Click, () => this.press(EATYE.Act1092));
  }

  private press(id: number): void {
    useCard(cardOf(id), ActModule.Ins.getInfo(id)?.extra, () => this.act({}, {}, id));
  }
}

sampleArgs(ActWelfareCardView, sampleWelfareCards);
