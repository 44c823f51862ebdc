import { RegisterClass } from '../../core/base/RegisterClass';
import { SoundName } from '../../data/SoundName';
import { stopTweens, tween } from '../../engine/tween';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { AudioMgr } from '../../ui/audio/AudioMgr';
import { StarBar } from '../../ui/common/item/StarBar';
import { sampleArgs } from '../../ui/view/samples';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';
import type { GrownHero } from './HeroGradeSuccessPopup';
import { basicRises, striped } from './riseRows';
import { sampleGrowth } from './sampleGrowth';

/** The new star comes in this large, within so many seconds. */
const FAR = 10;
const FLIGHT = 0.2;

/** Celebrates a new star, which flies to its place when everything else is there. */
@RegisterClass('HeroStarSuccessPopup')
export class HeroStarSuccessPopup extends HeroSuccessPopup<GrownHero> {
  /** Where the star strikes. */
  private readonly flash = this.c('flash', SpinePlayer);
  private readonly oldStars = this.c('oldStars', StarBar);
  private readonly newStars = this.c('newStars', StarBar);

  override onOpen(args: GrownHero): void {
    super.onOpen(args);
    const { oldHero, newHero } = args;
    this.showHero(newHero);
    this.oldStars.setData(oldHero.starLevel);
    this.newStars.setData(newHero.starLevel);
    this.showRows(striped(basicRises(oldHero, newHero)));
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
    const { num } = EntityConfigUtil.starInfo(this.args.newHero.starLevel);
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

sampleArgs(HeroStarSuccessPopup, () => sampleGrowth('304', { code: 41260304, starLevel: 26 }));
