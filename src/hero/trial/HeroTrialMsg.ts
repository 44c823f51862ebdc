import { bool, type Decoded, list, map, message, one, text, u32 } from '../../net/message/message';
import { ask, query, serverModule } from '../../net/message/serverModule';
import { Hero } from '../../net/records/Hero';
import { SReward } from '../../net/records/SReward';

/** Whom a trial lends to fight beside its void hero. */
export const TrialTeam = message({ uuids: list(1, text), num: u32(2) });
export interface TrialTeam extends Decoded<typeof TrialTeam> {}

export const TrialInfo = message({
  /** Their ids in `HeroTrialTable` are the keys. */
  passedStages: map(2, u32, u32),
  /** By the kind of trial. */
  teams: map(3, u32, TrialTeam),
});
export interface TrialInfo extends Decoded<typeof TrialInfo> {}

/** Server module 96: the trials of void heroes. */
export const HeroTrialMsg = serverModule(96, {
  trials: query(3, {}, { info: one(2, TrialInfo), heroes: list(3, Hero) }),
  /** Uuids by position. */
  saveTeam: ask(5, { type: u32(1), putOnHeroes: map(2, u32, text) }, { team: one(2, TrialTeam) }),
  /** The battle follows, with what it brings. */
  challenge: ask(
    7,
    { id: u32(1) },
    {
      isWin: bool(2),
      battleUuid: text(3),
      reward: one(4, SReward),
      team: one(5, TrialTeam),
      /** Those that are new. */
      passedStages: map(6, u32, u32),
    },
    { once: true },
  ),
});
