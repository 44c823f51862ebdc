import { clock } from '../engine/headless/drivers';
import type { GuildWarPhase } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';

/**
 * So many seconds into a phase of a round; the world's clock is the client's. What happens in between is skipped, and a
 * second passes, in which open windows notice it.
 */
export function goToPhase(status: GuildWarPhase, { round = 1, seconds = 1 } = {}): void {
  const phase = GuildWarModule.Ins.getRound(round)!.sInfos!.find(each => each.status === status)!;
  clock.set((phase.startDt + seconds - 1) * 1000);
  clock.advance(1);
}
