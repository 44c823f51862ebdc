import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import { sampleAct } from '../../view/sampleAct';
import { type ClaimDay, type ClaimDayData, claimDayRows, type DayClaim } from './dayClaims';
import { sampleClaimDays } from './sampleTasks';
import { withClaim } from './withClaim';

/** A reward for each day of a festival, to be had from that day on. */
@RegisterClass('ActDayClaimListPopup')
export class ActDayClaimListPopup extends ActRoundListPanel<readonly ClaimDay[], ClaimDayData> {
  protected override buildListData(): readonly ActRewardRow[] {
    const { info, data } = this;
    const rows = info?.config && data ? claimDayRows(info.config, data) : [];
    return withClaim(rows, code => this.act<DayClaim>({ code }));
  }
}

sampleArgs(ActDayClaimListPopup, () =>
  sampleAct(EATYE.Act68, sampleClaimDays, { curDay: 3, received: [1] } satisfies ClaimDayData),
);
