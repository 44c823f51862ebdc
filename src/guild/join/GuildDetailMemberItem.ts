import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import { field } from '../../engine/fields';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { GuildMember } from '../GuildMsg';
import { positionBadge } from '../guildLook';

/** A member, as others see them. */
@RegisterClass('GuildDetailMemberItem')
export class GuildDetailMemberItem extends BaseItem<GuildMember> {
  @field head!: HeadIconComponent;
  @field badge!: GameSprite;
  @field nameLb!: GameLabel;
  @field powerLb!: GameLabel;

  override onRefresh(): void {
    const { player, position } = this.data;
    this.head.data = { base: player };
    this.badge.source = positionBadge(position);
    this.nameLb.string = player?.name ?? '';
    this.powerLb.string = NumFormat.formatNum(player?.power);
  }
}
