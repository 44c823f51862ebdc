import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { tableByName } from '../../../core/tables/defineTable';
import { field } from '../../../engine/fields';
import type { GameSprite } from '../../widgets/GameSprite';
import type { SpinePlayer } from '../../widgets/SpinePlayer';

/** Of `TitleTable`. */
interface TitleLook {
  titleIcon: string;
  /** In place of the icon. */
  titleSpine: string;
  titleAnim: string;
}

/** The badge of a player's title. */
@RegisterClass('CodeIconComponent')
export class CodeIconComponent extends BaseComponent {
  @field spine!: SpinePlayer;
  @field icon!: GameSprite;

  setCode(code: number): void {
    this.setRow(tableByName('TitleTable')?.get(code) as TitleLook | undefined);
  }

  /** Without one it stays as it is. */
  setRow(row: TitleLook | undefined): void {
    if (!row) return;
    const { titleIcon, titleSpine, titleAnim } = row;
    this.spine.node.active = titleSpine !== '';
    this.icon.node.active = titleSpine === '';
    if (titleSpine) {
      this.spine.source = ResPath.spinePath(titleSpine);
      this.spine.play(titleAnim, true);
    } else this.icon.source = ResPath.iconPath(titleIcon);
  }
}
