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

/** A field of the winter festival. */
export interface SnowField {
  /** Its place among the others. */
  index?: number;
  level: number;
}

/**
 * The snowman on a field. It grows with its level. The screen plays its effect, and lets the
 * other two parts rise from it: they tell what it has brought.
 */
@RegisterClass('SnowmanLevelIcon')
export class SnowmanLevelIcon extends BaseComponent {
  @field icon!: GameSprite;
  @field effect?: SpinePlayer;
  @field floatImg?: GameSprite;
  @field floatLabel?: GameLabel;
  private _data: SnowField = { level: 0 };

  get data(): SnowField {
    return this._data;
  }

  setData(data: SnowField | undefined): void {
    if (!data) return;
    this._data = data;
    this.effect?.clear();
    this.effect?.setCompletionListener(undefined);
    this.refresh();
  }

  refresh(): void {
    this.draw(this._data.level);
  }

  /** Only a preview of the next level. */
  upgrade(): void {
    this.draw(this._data.level + 1);
  }

  private draw(level: number): void {
    this.icon.source = level > 0 ? ResPath.extPath('snowman', `${level}.png`) : '';
    this.icon.node.setPosition(X, heights[level] ?? LOWEST);
    if (level > 0) return;
    for (const part of [this.floatImg, this.floatLabel]) if (part) part.node.active = false;
  }
}
