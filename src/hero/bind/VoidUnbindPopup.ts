/*
 * Shows a bound void hero beside what it will be once free, and sends the request to free it.
 * `refresh()` fills the icons and the price, while `unbind()` checks that price again, asks for
 * confirmation and only then calls the proxy. The popup closes as soon as the request is sent, and
 * does not present the result itself.
 */
import { priceOf } from '../../bag/item/priceOf';
import { heroEntry } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { LackTipType } from '../../data/LackTipType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { costOf } from '../growth/costOf';
import { codeOfKind } from '../growth/heroRules';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { HeroTable } from '../HeroTable';
import { sampleHeroes } from '../sampleHeroes';

/** Here the player pays to free a void hero from its partner. */
@RegisterClass('VoidUnbindPopup')
export class VoidUnbindPopup extends PopupView<{ oldInfo: Hero }> {
  private readonly before = this.c('before', ItemIcon);
  private readonly after = this.c('after', ItemIcon);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly unbindBtn = this.c('unbindBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(): void {
    const { oldInfo } = this.args;
    this.before.data = heroEntry(oldInfo);
    // `unbound()` builds a new record from the uuid and the code its kind has at 0 stars, so
    // `oldInfo` stays as it is. Level and the other fields are not carried over.
    this.after.data = heroEntry(unbound(oldInfo));
    this.unbindBtn.cost = costOf(price());
  }

  protected override onShow(): void {
    // Both buttons leave without a request.
    for (const button of [this.closeBtn, this.cancelBtn]) this.listen(button, TouchEventType.Click, this.close);
    this.listen(this.unbindBtn, TouchEventType.Click, this.unbind);
  }

  private unbind(): void {
    // Read once, so the amount that is checked is the amount the confirmation shows.
    const cost = price();
    if (!EntityFactory.Ins.checkCost(cost, true, LackTipType.Panel)) return;
    whenConfirmed({ cost, actionText: '，解除虚空绑定？' }, () => {
      // Runs from the confirmation's callback, so backing out there sends nothing and leaves this
      // popup open.
      HeroProxy.Ins.voidUnbind({ voidHeroUuid: this.args.oldInfo.uuid });
      this.close();
    });
  }
}

/**
 * A function, so the price is looked up at each use and not while the module loads.
 */
const price = () => priceOf('heroUnbindPrice');

/** It has no stars of its own. */
const unbound = ({ uuid, code }: Hero): Hero =>
  ProtoCodec.create(Hero, { uuid, code: codeOfKind(HeroTable.get(code)?.heroKind ?? 0, 0) });

sampleArgs(VoidUnbindPopup, () => {
  // Has to come first: `getHero()` below finds '802' among these heroes.
  sampleHeroes();
  return { oldInfo: HeroModule.Ins.getHero('802')! };
});
