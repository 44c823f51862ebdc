import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { GameLabel } from '../../widgets/GameLabel';
import type { GameSprite } from '../../widgets/GameSprite';
import type { SpinePlayer } from '../../widgets/SpinePlayer';
import type { SnowField } from './SnowmanLevelIcon';

/** A field of the winter festival with its level, below the snowman. */
@RegisterClass('SnowfieldLevelBadge')
export class SnowfieldLevelBadge extends BaseComponent {
  @field icon!: GameSprite;
  @field lb_bg!: GameSprite;
  @field levelLabel!: GameLabel;
  /** The screen plays it while something is built here. */
  @field effect?: SpinePlayer;
  private _data: SnowField = { level: 0 };

  get data(): SnowField {
    return this._data;
  }

  setData(data: SnowField | undefined): void {
    if (!data) return;
    this._data = data;
    this.refresh();
  }

  refresh(): void {
    const { level } = this._data;
    this.icon.source = ResPath.extPath('snowman', 'field.png');
    this.lb_bg.source = ResPath.extPath('snowman', 'level_bg.png');
    this.lb_bg.node.active = level > 0;
    this.levelLabel.node.active = level > 0;
    this.levelLabel.string = level > 0 ? `Lv.${level}` : '';
  }
}
