import { GuildWarPhase } from '../../../src/guildWar/GuildWarConst';
import { settingOf } from '../../tables/filled';

const { Close, Division, Match, Adjust, Lock, Battle, Account, Relax } = GuildWarPhase;

type Phases = readonly (readonly [GuildWarPhase, seconds: number])[];

/** Only before the first round. */
const opening: Phases = [
  [Close, 60],
  [Division, 60],
];
/** A round can be watched in some eleven minutes. */
const usual: Phases = [
  [Match, 30],
  [Adjust, 300],
  [Lock, 30],
  [Battle, 180],
  [Account, 60],
  [Relax, 60],
];

/** All rounds of a war, one right after the other. */
export function scheduleFrom(startDt: number) {
  let endDt = startDt;
  const phaseOf = ([status, seconds]: Phases[number]) => {
    const begin = endDt;
    endDt += seconds;
    return { status, startDt: begin, endDt };
  };
  return Array.from({ length: settingOf('GuildWarRounds') }, (_, i) => ({
    round: i + 1,
    sInfos: [...(i ? [] : opening), ...usual].map(phaseOf),
  }));
}

export type Schedule = ReturnType<typeof scheduleFrom>;
