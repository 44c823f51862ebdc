import { SoundName } from '../../data/SoundName';
import { stopTweens, tween } from '../../engine/tween';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { StarBar } from '../../ui/common/item/StarBar';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroSuccessPopup } from './HeroSuccessPopup';

/** The new star comes in this large, within so many seconds. */
const FAR = 10;
const FLIGHT = 0.2;

/**
 * Base of the windows that celebrate a new star, which flies to its place when everything else is there. Its nodes come
 * from `starWindow`.
 */
export abstract class StarSuccessPopup<Args> extends HeroSuccessPopup<Args> {
  /** Where the star strikes. */
  private readonly flash = this.c('flash', SpinePlayer);
  private readonly oldStars = this.c('oldStars', StarBar);
  private readonly newStars = this.c('newStars', StarBar);
  private starLevel = 0;

  protected showStars(before: number, now: number): void {
    this.starLevel = now;
    this.oldStars.setData(before);
    this.newStars.setData(now);
    this.land();
    this.newStar?.setScale(0);
  }

  protected override onShow(): void {
    super.onShow();
    this.untilHidden(() => this.land());
  }

  protected override onRevealed(): void {
    const star = this.newStar;
    if (!star) return;
    this.closeOnMaskTap = false;
    star.setScale(FAR);
    const strike = () => {
      this.closeOnMaskTap = true;
      this.flash.node.position = this.flash.node.parent!.toLocal(star.toWorld());
      this.flash.play('idle', false, true);
      AudioMgr.Ins.playSound(SoundName.Advance);
    };
    tween(star).to(FLIGHT, { scale: 1 }, { easing: 'quadIn' }).call(strike).start();
  }

  private get newStar() {
    const { num } = EntityConfigUtil.starInfo(this.starLevel);
    return this.stars.stars[num - 1]?.node;
  }

  /** All stars are in their places, also when the window closes on the way. */
  private land(): void {
    for (const { node } of this.stars.stars) {
      stopTweens(node);
      node.setScale(1);
    }
  }
}
