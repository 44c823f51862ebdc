import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { GameLabel } from '../../widgets/GameLabel';
import type { GameSprite } from '../../widgets/GameSprite';

/** A snow field of the winter festival with its level. */
@RegisterClass('SnowfieldLevelBadge')
export class SnowfieldLevelBadge extends BaseComponent {
  @field icon!: GameSprite;
  @field lb_bg!: GameSprite;
  @field levelLabel!: GameLabel;
  private level = 0;

  setData(data: { level: number } | undefined): void {
    if (!data) return;
    this.level = data.level;
    this.refresh();
  }

  refresh(): void {
    const { level } = this;
    this.icon.source = ResPath.extPath('snowman', 'field.png');
    this.lb_bg.source = ResPath.extPath('snowman', 'level_bg.png');
    this.lb_bg.node.active = level > 0;
    this.levelLabel.node.active = level > 0;
    this.levelLabel.string = level > 0 ? `Lv.${level}` : '';
  }
}
