import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Layout } from '../../../engine/components/Layout';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import type { StarData } from '../../../net/entity/ItemDisplayConfig';
import type { GameSprite } from '../../widgets/GameSprite';
import type { SpinePlayer } from '../../widgets/SpinePlayer';

/** A row of up to five stars. */
@RegisterClass('StarBar')
export class StarBar extends BaseComponent {
  @field stars: GameSprite[] = [];
  /** On the stars; there may be fewer of them, or none. */
  @field effects: SpinePlayer[] = [];
  @field layoutNode?: Node;

  set data({ starLevel, customStarImg, extraAnims }: StarData) {
    this.setData(starLevel, customStarImg, extraAnims);
  }

  setData(starLevel: number, customStarImg?: readonly string[], extraAnims?: readonly string[]): void {
    const { num, src } = EntityConfigUtil.starInfo(starLevel);
    this.showStars(num, src, customStarImg, extraAnims);
  }

  /** The first stars may have pictures and skeletons of their own. A skeleton plays the animation of its own name. */
  showStars(num: number, src: string, images: readonly string[] = [], anims: readonly string[] = []): void {
    this.stars.forEach((star, i) => {
      star.source = images[i] ?? src;
      star.node.active = i < num;
    });
    this.effects.forEach((effect, i) => {
      effect.source = anims[i] ?? '';
      if (effect.source) effect.play(effect.source.slice(effect.source.lastIndexOf('/') + 1), true);
    });
  }

  /** Between two stars; below 0 they overlap. */
  setGap(gap: number): void {
    const layout = this.layoutNode?.getComponent(Layout);
    if (layout) layout.spacingX = gap;
  }
}
