import { RegisterClass } from '../../../core/base/RegisterClass';
import { readJson } from '../../../core/base/readJson';
import { field } from '../../../engine/fields';
import type { RankEntry } from '../../../net/records/RankEntry';
import { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { RankItem } from '../../../ui/common/rank/RankItem';
import { blockArrestTip } from '../QualifyingEnum';
import type { QualifyingTierBadge } from '../tier/QualifyingTierBadge';

/** The tier of somebody in the season's ranking. */
export const tierOf = ({ additionInfo }: RankEntry): number =>
  readJson<{ tierLevel?: number }>(additionInfo, 'A tier in the ranking')?.tierLevel ?? 1;

/** Beside the emblem. */
const NAME_WIDTH = 186;

/** A place in the season's ranking, with the emblem of the tier. */
@RegisterClass('QualifyingRankItem')
export class QualifyingRankItem extends RankItem {
  @field badge!: QualifyingTierBadge;

  override onLoad(): void {
    super.onLoad();
    for (const head of this.headPlace.getComponentsInChildren(HeadIconComponent)) {
      Object.assign(head, { arrestBlocked: true, blockArrestTips: blockArrestTip });
    }
  }

  override onRefresh(): void {
    super.onRefresh();
    this.nameTxt.node.width = NAME_WIDTH;
    this.richTxt.string = `${this.serverTxt.string} ${this.richTxt.string}`.trim(); // [12服] 天命 3星
    this.serverTxt.string = '';
    this.badge.level = tierOf(this.data.entry);
  }
}
