/*
 * Fills one row of the list of a rival guild's members from the row data. A refresh writes the
 * head, the name, the place and the power anew, so nothing of an earlier member stays behind.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import { field } from '../../engine/fields';
import type { GuildMember } from '../../guild/GuildMsg';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';

export interface RivalMemberRowData {
  info: GuildMember;
  /** Among the members, from 1. */
  index: number;
}

@RegisterClass('RivalMemberRow')
export class RivalMemberRow extends BaseItem<RivalMemberRowData> {
  @field head!: HeadIconComponent;
  @field name_lb!: GameLabel;
  @field placeLb!: GameLabel;
  @field powerLb!: GameLabel;

  override onRefresh(): void {
    const { info, index } = this.data;
    this.head.data = { base: info.player };
    this.name_lb.string = info.player?.name ?? '';
    // The row shows the place it is given and works out none itself, so whoever builds the data
    // must sort and number it.
    this.placeLb.string = String(index);
    this.powerLb.string = NumFormat.formatNum(info.player?.power, '战力 ');
  }
}
