import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { field } from '../../../engine/fields';
import type { RankEntry } from '../../../net/records/RankEntry';
import type { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { LAST_PLACE } from '../../../ui/common/rank/RankBoardEntry';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../../ui/widgets/ScaleButton';
import { QualifyingTierModel } from '../QualifyingTierModel';

export interface ZonePlace {
  entry: RankEntry;
  /** The thumbs-ups that they have got. The player may give one. */
  likes: { num: number; isLiked: boolean; onLike(): void };
}

/** Behind the first three of a zone. */
@RegisterClass('QualifyingZoneRankItem')
export class QualifyingZoneRankItem extends BaseItem<ZonePlace> {
  @field rankTxt!: GameLabel;
  @field head!: HeadIconComponent;
  @field nameTxt!: GameLabel;
  @field tierTxt!: GameLabel;
  @field likeBtn!: ScaleButton;
  @field likeNum!: GameLabel;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.likeBtn, TouchEventType.Click, () => this.data.likes.onLike());
  }

  override onRefresh(): void {
    const { entry, likes } = this.data;
    const { rank, key, playerBaseInfo: base } = entry;
    this.rankTxt.string = rank > LAST_PLACE ? `${LAST_PLACE}+` : String(rank);
    this.head.data = { base };
    this.nameTxt.string = base?.name ?? '';
    this.tierTxt.string = QualifyingTierModel.getTierName(Number(key) || 1);
    this.likeNum.string = String(likes.num);
    NodeUtil.setGrey(this.likeBtn.node, !likes.isLiked);
  }
}
