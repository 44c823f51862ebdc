import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { GameLabel } from '../../widgets/GameLabel';
import type { GameSprite } from '../../widgets/GameSprite';
import type { SpinePlayer } from '../../widgets/SpinePlayer';

const X = 67.5;
/** Where the picture of a level stands; by default the lowest. */
const heights: Readonly<Record<number, number>> = {
  ...Object.fromEntries([4, 5, 6, 7, 8, 9, 11, 14].map(level => [level, -46.5])),
  ...Object.fromEntries([10, 12, 13, 15].map(level => [level, -36.5])),
};
const LOWEST = -51.5;

/** The snowman of the winter festival, which grows with its level. */
@RegisterClass('SnowmanLevelIcon')
export class SnowmanLevelIcon extends BaseComponent {
  @field icon!: GameSprite;
  @field effect?: SpinePlayer;
  /** Shown from level 1 on. */
  @field levelBg?: GameSprite;
  @field levelLabel?: GameLabel;
  private level = 0;

  setData(data: { level: number } | undefined): void {
    if (!data) return;
    this.level = data.level;
    this.effect?.clear();
    this.effect?.setCompletionListener(undefined);
    this.refresh();
  }

  refresh(): void {
    this.draw(this.level);
  }

  /** Only a preview of the next level. */
  upgrade(): void {
    this.draw(this.level + 1);
  }

  private draw(level: number): void {
    this.icon.source = level > 0 ? ResPath.extPath('snowman', `${level}.png`) : '';
    this.icon.node.setPosition(X, heights[level] ?? LOWEST);
    for (const part of [this.levelBg, this.levelLabel]) if (part) part.node.active = level > 0;
  }
}
