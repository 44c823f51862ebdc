import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActRegistry } from '../../ActRegistry';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import { perksOf, showCardButton } from './cardLook';
import { cardOf } from './cardOf';
import { sampleDayCard } from './sampleCardPages';
import { caveCard } from './sampleCards';
import { useCard } from './useCard';

/** A card that brings more attempts in the caves, among others. */
@RegisterClass('ActPrivilegeCardView')
export class ActPrivilegeCardView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  private readonly lines = ['line1', 'line2', 'line3'].map(name => this.c(name, GameLabel));
  readonly heading = this.c('heading', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly before = this.g('part2_1');
  private readonly daily = this.c('daily', ItemGrid);
  private readonly after = this.g('after');
  readonly reday = this.c('reday', GameLabel);
  readonly btnNode = this.c('btnNode', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    const card = cardOf(this.code);
    this.btnNode.node.active = card !== undefined;
    if (!card) return;
    const { isActive, daily, rewards, daysLeft } = card;
    for (const [i, text] of perksOf(card).entries()) {
      this.lines[i]!.string = text;
      this.lines[i]!.node.active = text !== '';
    }
    this.before.active = !isActive;
    this.after.active = isActive;
    this.reday.string = `${daysLeft}天`;
    this.heading.string = isActive ? '每日可领' : '立即获得';
    this.rewards.things = isActive ? daily : rewards;
    this.daily.things = daily;
    showCardButton(this.btnNode, card, ['领取', BtnColor.GREEN]);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btnNode, TouchEventType.Click, () => {
      const name = ActRegistry.Ins.getEntryText(this.code, 'des_title');
      useCard(cardOf(this.code), name, () => this.act({}));
    });
  }
}

sampleArgs(ActPrivilegeCardView, () => sampleDayCard(EATYE.Act2009, caveCard, false));
