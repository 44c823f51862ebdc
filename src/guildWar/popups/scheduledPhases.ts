import { GuildWarPhase } from '../GuildWarConst';

const { Match, Adjust, Lock, Battle } = GuildWarPhase;

/** What players plan for. The rest of a round only leads to the next one. */
export const scheduledPhases = [Match, Adjust, Lock, Battle] as const;
