import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface HandbookStars {
  stars: number;
  /** Finished realms of soul casting, which have stars of their own. */
  isSoul?: boolean;
  /** The next star can be activated. */
  blinks?: boolean;
}

const PER_TIER = 5;
/** From the fifth tier on they are larger. */
const SMALL_STARS = 20;
const SLOT = 'shuzhi/star/star_empty';
const LARGE_SLOT = 'shuzhi/star/star_soul_empty';
const SOUL_STAR = 'shuzhi/star/star_soul_cyan';

/** Out, in and a rest. Seconds. */
const BLINK = 0.5;

/** Five places for stars, of which the next one may blink. */
@RegisterClass('HandbookStarRow')
export class HandbookStarRow extends BaseComponent {
  @field slots: GameSprite[] = [];
  @field stars: GameSprite[] = [];
  private blinking?: Node;

  set data({ stars, isSoul = false, blinks = false }: HandbookStars) {
    this.stopBlink();
    const opensTier = !isSoul && blinks && stars % PER_TIER === 0;
    const { num, src } = EntityConfigUtil.starInfo(opensTier ? stars + 1 : stars);
    const lit = isSoul ? stars : num - Number(opensTier);
    for (const slot of this.slots) slot.source = isSoul || stars > SMALL_STARS ? LARGE_SLOT : SLOT;
    this.stars.forEach((star, i) => {
      star.source = isSoul ? SOUL_STAR : src;
      star.node.active = i < lit || (blinks && i === lit);
    });
    if (blinks) this.blink(this.stars[lit]?.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.stopBlink();
  }

  private blink(star: Node | undefined): void {
    if (!star) return;
    this.blinking = star;
    tween(star).to(BLINK, { opacity: 0 }).to(BLINK, { opacity: 255 }).delay(BLINK).repeatForever().start();
  }

  private stopBlink(): void {
    if (!this.blinking) return;
    stopTweens(this.blinking);
    this.blinking.opacity = 255;
    this.blinking = undefined;
  }
}
