import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { SpineModelComponent } from '../../ui/common/model/SpineModelComponent';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { ShopType } from './ShopType';
import { CLOTHS, lookOf } from './shopLooks';

/** Where the shop stands, and who sells there. */
@RegisterClass('ShopStall')
export class ShopStall extends NodePanel {
  private readonly title = this.c('title', GameLabel);
  private readonly scene = this.c('scene', GameSprite);
  private readonly keeper = this.c('keeper', SpineModelComponent);
  private readonly greeting = this.c('greeting', GameLabel);
  private readonly cloths = Array.from({ length: CLOTHS }, (_, i) => this.c(`cloth${i}`, GameSprite));

  override refresh(type: ShopType): void {
    const { name, scene, cloth, keeper, greeting } = lookOf(type);
    this.title.string = name;
    this.scene.source = scene;
    this.keeper.source = keeper;
    this.greeting.string = greeting;
    this.cloths.forEach((strip, i) => {
      strip.source = ResPath.commonPath(`btn_small_${cloth[i % 2]}`);
    });
  }
}
