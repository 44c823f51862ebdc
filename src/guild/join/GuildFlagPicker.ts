import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TimeMgr } from '../../core/time/TimeMgr';
import { field } from '../../engine/fields';
import type { GuildBrief } from '../../net/records/GuildBrief';
import type { ScrollListView } from '../../ui/list/ScrollListView';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GuildBanner } from '../GuildBanner';
import { checkFlagCondition } from './checkFlagCondition';
import type { GuildFlagItem, GuildFlagItemData } from './GuildFlagItem';

/**
 * Pieces of a banner to choose from, the banner as it would look, and how a guild comes by the chosen piece.
 * `flagPicker` makes its nodes. Its window hears of taps from `GuildModule`.
 */
@RegisterClass('GuildFlagPicker')
export class GuildFlagPicker extends BaseComponent {
  @field list!: ScrollListView<GuildFlagItem>;
  @field banner!: GuildBanner;
  @field nameLb!: GameLabel;
  @field dateLb!: GameLabel;
  @field condLb!: GameLabel;

  /** The player has chosen another one. */
  unmark(index: number): void {
    const piece = this.list.items[index];
    if (piece) this.list.setItem(index, { ...piece, selected: false });
  }

  /** `banner` is the whole one, with this piece. Tells whether the guild may have the piece. */
  showPiece({ iconRow, bgRow }: GuildFlagItemData, banner: Partial<GuildBrief>): boolean {
    this.banner.show(banner);
    this.nameLb.string = iconRow?.iconName ?? bgRow?.bgName ?? '';
    const { unlocked, tip, dt } = checkFlagCondition((iconRow ?? bgRow)!);
    this.condLb.string = tip;
    if (!unlocked) this.dateLb.string = '未获得';
    else this.dateLb.string = dt ? TimeMgr.Ins.formatDate(dt) : '永久';
    return unlocked;
  }
}
