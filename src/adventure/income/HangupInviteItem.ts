import { RegisterClass } from '../../core/base/RegisterClass';
import { JumpMgr } from '../../core/open/JumpMgr';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface HelpPlace {
  /** The path of the picture; empty while nobody has come. */
  icon: string;
  name: string;
  /** The friend's role; 0 is nobody. */
  pid: number;
  /** Seconds that the friend adds. */
  time: number;
}

/** A place for a friend who helps, taken or free. */
@RegisterClass('HangupInviteItem')
export class HangupInviteItem extends BaseItem<HelpPlace> {
  @field icon!: GameSprite;
  @field nameLabel!: GameLabel;
  @field timeLabel!: GameLabel;

  override onRefresh(): void {
    const { icon, name, time } = this.data;
    this.icon.source = icon;
    this.nameLabel.string = name;
    this.timeLabel.string = `+${Math.floor(time / 60)}分钟`;
  }

  override onTouch(): void {
    const { pid: roleId } = this.data;
    if (roleId) JumpMgr.Ins.jumpTo('PlayerInfoPopup', { roleId });
  }
}
