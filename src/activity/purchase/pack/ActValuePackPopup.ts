import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import { OnePackPopup } from './OnePackPopup';
import type { Pack } from './PackAct';
import { valuePack } from './samplePacks';
import type { ValuePackData } from './singlePacks';

/** The lucky pack, which is there for a short time. */
@RegisterClass('ActValuePackPopup')
export class ActValuePackPopup extends OnePackPopup {
  readonly timeTxt = this.c('timeTxt', GameLabel);
  private readonly price_1 = this.c('price_1', GameLabel);
  private readonly spine1 = this.c('spine1', SpinePlayer);

  /** The chest springs open. */
  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.spine1.playIntro('chuxian', 'loop');
  }

  protected override showPack(pack: Pack): void {
    super.showPack(pack);
    const price = PayGoodsModule.Ins.priceText(pack.goodsId);
    this.price_1.string = price && `超值${price}`;
    this.showTime(this.timeTxt);
  }
}

sampleArgs(ActValuePackPopup, () => {
  samplePrices();
  const giftL = [{ dt: TimeMgr.Ins.serverTime() + 20_000 }];
  return sampleAct(EATYE.Act32, [valuePack], { giftL } satisfies ValuePackData);
});
