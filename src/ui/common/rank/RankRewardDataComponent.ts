import { RegisterClass } from '../../../core/base/RegisterClass';
import { RankMedals } from '../../../data/GameConst';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';
import type { GameSprite } from '../../widgets/GameSprite';
import type { RankBand } from './RankBoardEntry';
import type { RewardStrip } from './RewardStrip';

/** The last band of a ranking that nobody falls out of. */
const NO_END = 9999;

/** Places of a ranking, and what they get. */
@RegisterClass('RankRewardDataComponent')
export class RankRewardDataComponent extends BaseItem<{ band: RankBand }> {
  @field medal!: GameSprite;
  @field rankTxt!: Label;
  @field rewards!: RewardStrip;

  override onRefresh(): void {
    const { rankUpper, rankLower, rewards } = this.data.band;
    const medal = rankLower === rankUpper ? RankMedals[rankUpper] : undefined;
    this.medal.source = medal ?? '';
    this.rankTxt.string = medal ? '' : placesText(rankUpper, rankLower);
    this.rewards.things = rewards;
  }
}

function placesText(upper: number, lower: number): string {
  if (lower <= upper) return String(upper);
  return lower >= NO_END ? `${upper}-` : `${upper}-${lower}`;
}
