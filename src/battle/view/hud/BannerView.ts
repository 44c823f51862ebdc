import { RegisterClass } from '../../../core/base/RegisterClass';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { BattleResPath } from '../BattleResPath';

/** Of the screen for which the art was drawn. */
const DESIGN_HEIGHT = 1280;

/** Announces a battle across the whole screen. A banner has one animation, which is called like it. */
@RegisterClass('BannerView')
export class BannerView extends View<[name: string]> {
  override closeSound = false;
  override coverNotch = true;
  override blockInput = false;
  private readonly banner = this.c('banner', SpinePlayer);
  private readonly above = this.g('above');
  private readonly below = this.g('below');

  protected override onShow(): void {
    this.listen(this.root!, 'size-changed', this.stretch);
    this.stretch();
  }

  private stretch(): void {
    const scale = Math.max(1, this.root!.height / DESIGN_HEIGHT);
    this.above.scaleY = scale;
    this.below.scaleY = -scale;
  }

  override onOpen([name]: [name: string]): void {
    this.banner.source = BattleResPath.spine(`${name}/${name}`);
    this.banner.play(name, false, true);
  }
}

sampleArgs(BannerView, (): [string] => ['banner_boss']);
