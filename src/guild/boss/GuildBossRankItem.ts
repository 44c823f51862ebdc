import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { NumFormat } from '../../core/text/NumFormat';
import { RankMedals } from '../../data/GameConst';
import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface GuildBossRankData {
  player?: PlayerBrief;
  /** The damage. */
  num: number | bigint;
  rank: number;
}

/** What a member has done to the boss. */
@RegisterClass('GuildBossRankItem')
export class GuildBossRankItem extends BaseItem<GuildBossRankData> {
  @field medal!: GameSprite;
  @field place!: GameLabel;
  @field head!: HeadIconComponent;
  @field nameTxt!: GameLabel;
  @field damage!: GameLabel;

  override onRefresh(): void {
    const { player, num, rank } = this.data;
    this.medal.source = RankMedals[rank] ?? ResPath.commonPath('socket_white');
    this.place.string = String(rank);
    this.head.data = { base: player };
    this.nameTxt.string = player?.name ?? '';
    this.damage.string = NumFormat.formatNum(num);
  }
}
