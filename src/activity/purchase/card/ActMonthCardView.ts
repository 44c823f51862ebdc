import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { RoleModule } from '../../../player/RoleModule';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { VipLevelTable } from '../../../player/vip/vipTables';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActRegistry } from '../../ActRegistry';
import { buy } from '../../buy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import type { ActMonthCardItem, CardOffer } from './ActMonthCardItem';
import { cardOf } from './cardOf';
import type { Card } from './cards';
import { sampleWelfareCards } from './sampleCardPages';

const { Act9, Act92 } = EATYE;

/** The card for a month, and beside it the one that lasts for good. */
@RegisterClass('ActMonthCardView')
export class ActMonthCardView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  readonly offers = this.c('offers', LayoutListView<ActMonthCardItem>);

  protected override get shownActs(): readonly number[] {
    return [Act9, Act92];
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    const [month, privilege] = [cardOf(Act9), cardOf(Act92)];
    this.offers.items = [...(month ? [this.monthOffer(month)] : []), ...(privilege ? [privilegeOffer(privilege)] : [])];
  }

  private monthOffer(card: Card): CardOffer {
    const { daily, isActive, isClaimed, daysLeft } = card;
    const isDone = isActive && isClaimed;
    return {
      ...looksOf(card),
      picture: 'card_purple_4',
      isObtained: isDone,
      dailyAmount: daily[0]?.[2] ?? 0,
      daysLeft: isDone ? daysLeft : undefined,
      button: isDone ? undefined : isActive ? ['领取', BtnColor.GREEN] : price(card),
      press: () => (isActive ? this.act({}, {}, Act9) : buyCard(card)),
    };
  }
}

function privilegeOffer(card: Card): CardOffer {
  const { isActive } = card;
  return {
    ...looksOf(card),
    picture: 'card_gold_6',
    isObtained: isActive,
    dailyAmount: VipLevelTable.get(RoleModule.Ins.vip.vipLevel || 1)?.rewards2?.entites.first()?.num ?? 0,
    button: isActive ? ['已购买', BtnColor.GRAY] : price(card),
    press: () => (isActive ? toast.show('已购买') : buyCard(card)),
  };
}

const looksOf = ({ id, rewards }: Card) => ({ name: ActRegistry.Ins.getEntryText(id, 'des_title'), rewards });

function price({ goodsId }: Card): readonly [string, BtnColor] {
  const text = PayGoodsModule.Ins.priceText(goodsId);
  return [`${text}购买`, text ? BtnColor.YELLOW : BtnColor.GRAY];
}

const buyCard = ({ id, goodsId }: Card) => buy(id, goodsId, { actCode: String(id), code: id });

sampleArgs(ActMonthCardView, () => ({ ...sampleWelfareCards(), actId: Act9 }));
