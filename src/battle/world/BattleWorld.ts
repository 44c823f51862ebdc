import { type BattleCamp, BattleResult } from '../../data/BattleEnum';
import type { Vec3Value } from '../../data/Vec3Value';
import type { BattleAgency } from '../BattleAgency';
import type { BattleRes } from '../BattleRes';
import { WinWay } from '../BattleViewEnum';
import { roundLimit } from '../roundLimit';
import { BattleTriggerMap } from './BattleTriggerMap';
import { type BattleUnit, isFighting } from './BattleUnit';
import type { Chance } from './chance';
import type { ResultWait } from './ResultWait';

/** A skill whose show is over. */
export interface FinishedSkill {
  readonly fromId: number;
  readonly skillID: number;
  /** The last result that was shown of it: later ones belong to another cast. Without it all of them are over. */
  readonly lastId?: number;
}

/** One battle that is computed here, and everything that changes in it. Each battle has its own. */
export class BattleWorld {
  winWay = WinWay.Normal;
  maxRound = roundLimit();

  readonly units: BattleUnit[] = [];
  readonly entites = new Map<number, BattleUnit>();
  readonly triggers = new BattleTriggerMap(this);

  round = 1;
  /** The next round may begin. */
  roundReady = true;
  /** Who has still to act in this round, in their order. */
  doList: BattleUnit[] = [];
  /** Taken by living units, in the whole battle. */
  turns = 0;
  /** A side may be gone. */
  unitDied = false;
  /** No attacker was left at the beginning of a round: only taps still count. */
  isSleep = false;
  isEnd = false;
  /** As long as the battle goes on, it counts as lost. */
  battleResult = BattleResult.Lose;

  /** Hits that are being shown. */
  waits: ResultWait[] = [];
  /** Those that are over, and of which nobody has heard yet. */
  endedWaits: ResultWait[] = [];
  /** What happens now comes of a hit that has been shown. */
  triggered = false;
  private uidSeed = 0;

  // What comes from outside, until the next step.
  /** Taps. */
  readonly cmd: { readonly pos?: Vec3Value }[] = [];
  readonly shownResults: BattleRes[] = [];
  readonly shownCmdResults: BattleRes[] = [];
  readonly finishedSkills: FinishedSkill[] = [];
  /** By an effect's id: what `onTriggeredResult` gets with its results. */
  readonly effectExtras = new Map<number, unknown>();
  lastCmdResult?: BattleRes;

  constructor(
    /** Of the record that is played. */
    readonly uuid: string,
    readonly chance: Chance,
    readonly agency: BattleAgency,
  ) {}

  /** For a buff. */
  nextUid(): number {
    return this.uidSeed++;
  }

  isWiped(camp: BattleCamp): boolean {
    return !this.units.some(unit => unit.camp === camp && isFighting(unit));
  }
}
