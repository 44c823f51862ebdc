import { ShopExchangePopup } from '../../bag/shop/ShopExchangePopup';
import { ShopType } from '../../bag/shop/ShopType';
import { fillSampleShops } from '../../bag/shop/sampleShops';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';

/** The shop in the void tower. It looks like the one by the water and sells piece by piece. */
@RegisterClass('VoidTowerShopPopup')
export class VoidTowerShopPopup extends ShopExchangePopup {
  override prefabUrl = ResPath.prefabPath('ShopExchangePopup');
  protected override readonly add10 = false;
  private readonly title = this.c('title', GameLabel);
  private readonly keeper = this.c('keeper', SpineModelComponent);

  protected override onInit(): void {
    this.title.string = '虚空商店';
    this.keeper.source = ResPath.modelPath('1006/1006');
  }
}

sampleArgs(VoidTowerShopPopup, () => {
  fillSampleShops();
  return { shopType: ShopType.VoidTower };
});
