/*
 * Fills one row of a reward list from its band, a run of places that share the same rewards. Each
 * refresh sets the row picture, medal, place text and reward icons anew, so nothing of the former
 * band stays.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RankMedals } from '../../../data/GameConst';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { BaseItem } from '../../list/BaseItem';
import type { GameSprite } from '../../widgets/GameSprite';
import { placeRow } from './placeRow';
import type { RankBand } from './RankBoardEntry';
import type { RewardStrip } from './RewardStrip';

/** The last band of a ranking that nobody falls out of. */
const NO_END = 9999;

/** Places of a ranking, and what they get. */
@RegisterClass('RankRewardDataComponent')
export class RankRewardDataComponent extends BaseItem<{ band: RankBand }> {
  /** Lies on the plain row. */
  @field itemBg!: GameSprite;
  @field medal!: GameSprite;
  @field rankTxt!: Label;
  @field rewards!: RewardStrip;

  override onRefresh(): void {
    const { rankUpper, rankLower, fixText, rewards } = this.data.band;
    // Only a band of a single place can have a medal: 1 to 1 looks up `RankMedals[1]`, 1 to 3 gets
    // none.
    const medal = rankLower === rankUpper ? RankMedals[rankUpper] : undefined;
    this.itemBg.source = placeRow(rankUpper);
    this.medal.source = medal ?? '';
    // A fixed text wins even beside a medal; otherwise the medal replaces the number.
    this.rankTxt.string = fixText ?? (medal ? '' : placesText(rankUpper, rankLower));
    this.rewards.things = rewards;
  }
}

function placesText(upper: number, lower: number): string {
  if (lower <= upper) return String(upper);
  // 11 and 50 give `11-50`, 201 and 9999 give `201-`.
  return lower >= NO_END ? `${upper}-` : `${upper}-${lower}`;
}
