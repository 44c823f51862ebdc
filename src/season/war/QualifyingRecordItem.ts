import { DuelRecordItem } from '../../arena/duel/DuelRecordItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { QualifyingTierModel } from './QualifyingTierModel';
import { tierLevelIn } from './qualifyingResults';

/** A battle of the season, with the tiers at which the two have met. */
@RegisterClass('QualifyingRecordItem')
export class QualifyingRecordItem extends DuelRecordItem {
  protected override lineOf(score: string): string {
    return QualifyingTierModel.getTier(tierLevelIn(score))?.tierName ?? '';
  }
}
