import { TalismanMilestoneTable } from '../../../src/bag/talisman/TalismanMilestoneTable';
import { TalismanMsg } from '../../../src/bag/talisman/TalismanMsg';
import { filled, thingsIn } from '../../tables/filled';
import { answers } from '../server/answers';
import { charge, give } from '../things';

/** Of the client's error texts. */
const TOO_FEW_POINTS = 10006;

/** The milestones that the player has claimed. Behind the last one they begin anew. */
class Talismans {
  claimed: number[] = [];

  get next(): number {
    return filled(TalismanMilestoneTable).get(this.claimed.length + 1) ? this.claimed.length + 1 : 1;
  }

  claim(): void {
    const { next } = this;
    this.claimed = next === 1 ? [1] : [...this.claimed, next];
  }
}

export const talismans = answers(TalismanMsg, {
  getInfo: (_request, player) => ({ info: player.get(Talismans) }),
  claim(_request, player) {
    const info = player.get(Talismans);
    const { next } = info;
    const costInfo = charge(player, thingsIn(TalismanMilestoneTable, next, 'consume'));
    if (!costInfo) return { err: TOO_FEW_POINTS };
    info.claim();
    return { info, costInfo, rewardInfo: give(player, thingsIn(TalismanMilestoneTable, next, 'reward')) };
  },
});
