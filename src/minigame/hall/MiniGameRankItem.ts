import { RegisterClass } from '../../core/base/RegisterClass';
import { RankMedals } from '../../data/GameConst';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { HeadIconComponent, HeadRecord } from '../../player/head/HeadIconComponent';
import { placeRow } from '../../ui/common/rank/placeRow';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';

export interface MiniGameRankData {
  /** 0: not ranked. */
  rank: number;
  player: NonNullable<HeadRecord['base']>;
  /** In seconds. */
  useTime: number;
}

/** How quickly somebody has passed a level. */
@RegisterClass('MiniGameRankItem')
export class MiniGameRankItem extends BaseItem<MiniGameRankData> {
  @field itemBg!: GameSprite;
  @field rankImg!: GameSprite;
  @field rankNum!: Label;
  @field head!: HeadIconComponent;
  @field nameLb!: Label;
  @field time!: Label;

  override onRefresh(): void {
    const { rank, player, useTime } = this.data;
    this.itemBg.source = placeRow(rank);
    this.rankImg.source = RankMedals[rank] ?? '';
    this.rankNum.string = RankMedals[rank] ? '' : String(rank || '未上榜');
    this.head.data = { base: player };
    this.nameLb.string = player.name;
    this.time.string = `${useTime}秒`;
  }
}
