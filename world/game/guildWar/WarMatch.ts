import { BattleResult } from '../../../src/data/BattleEnum';
import { type LaneType, lanes } from '../../../src/guildWar/GuildWarConst';
import { foughtAgain, raised, type Team } from '../battle/battles';
import type { Guild } from '../guild/Guilds';
import type { Player } from '../server/Player';
import { WarLineup, type WarUnit } from './WarLineup';

const { Win, Lose, Draw } = BattleResult;

/** Seconds after the beginning: the soldiers walk first, and towers fall only as long as the battle lasts. */
const FIRST_FIGHT = 15;
const LAST_FIGHT: Readonly<Record<LaneType, number>> = { 1: 105, 2: 160, 3: 130 };

/** Keys of attack, life and defence in `raised`, and what each victory costs of them: nobody wins four times. */
const tired = [501, 502, 503] as const;
const VICTORY = -3330;

const opposite = (result: BattleResult) => (result === Draw ? Draw : result === Win ? Lose : Win);

/** In percent. */
function lifeLeft({ fighters }: Team, units: readonly { entityId: number; life: number }[], first: number): number {
  const full = fighters.reduce((sum, { lifeMax }) => sum + lifeMax, 0);
  const left = units.reduce((sum, { entityId, life }) => (Math.floor(entityId / 1000) === first ? sum + life : sum), 0);
  return Math.min(100, Math.ceil((100 * left) / full));
}

/** Two guilds meet; or one is left over, and has a bye. */
export class WarMatch {
  readonly left: WarLineup;
  readonly right?: WarLineup;
  private fought?: ReturnType<WarMatch['fightLane']>[];

  /** `battleDt` is when the battle begins. */
  constructor(
    private readonly round: number,
    private readonly battleDt: number,
    left: Guild,
    right?: Guild,
  ) {
    this.left = new WarLineup(left, round, true);
    if (right) this.right = new WarLineup(right, round, false);
  }

  get lineups(): readonly WarLineup[] {
    return this.right ? [this.left, this.right] : [this.left];
  }

  of(guild: Guild | undefined): WarLineup | undefined {
    return this.lineups.find(lineup => lineup.guild === guild);
  }

  against(guild: Guild | undefined): WarLineup | undefined {
    return this.lineups.find(lineup => lineup.guild !== guild);
  }

  /** All three lanes, as the guild sees them. It is fought out when somebody first asks. */
  lanesFor(guild: Guild) {
    this.fought ??= lanes.map(lane => this.fightLane(lane));
    return this.fought.map(lane => ({
      ...lane,
      battleResult: guild === this.left.guild ? lane.battleResult : opposite(lane.battleResult),
    }));
  }

  /** Lanes won. */
  scoreOf(guild: Guild): number {
    return this.lanesFor(guild).filter(({ battleResult }) => battleResult === Win).length;
  }

  resultOf(guild: Guild): BattleResult {
    const ahead = this.scoreOf(guild) - this.lanesFor(guild).filter(({ battleResult }) => battleResult === Lose).length;
    if (!ahead) return Draw;
    return ahead > 0 ? Win : Lose;
  }

  /** Points for the division. */
  pointsOf(guild: Guild): number {
    return { [Win]: 3, [Draw]: 1, [Lose]: 0 }[this.resultOf(guild)];
  }

  /** Fights that somebody has won. */
  winsOf({ roleId }: Player): number {
    return this.lanesFor(this.left.guild)
      .flatMap(({ records }) => records)
      .filter(fight => (fight.battleResult === Win ? fight.attackerId : fight.defenderId) === roleId).length;
  }

  /** Who has won goes on, against the next one. */
  private fightLane(index: LaneType) {
    const queues = [this.left, this.right].map(lineup => [...(lineup?.fighters(index) ?? [])]);
    const fights: ReturnType<WarMatch['fight']>[] = [];
    let attacking = index % 2;
    for (let wins = 0; queues[0]!.length && queues[1]!.length; ) {
      const [attacker, defender] = [queues[attacking]![0]!, queues[1 - attacking]![0]!];
      const fight = this.fight(`${index}-${fights.length}`, attacker, defender, wins);
      const hasWon = fight.battleResult === Win;
      fights.push(fight);
      queues[hasWon ? 1 - attacking : attacking]!.shift();
      wins = hasWon ? wins + 1 : 1;
      if (!hasWon) attacking = 1 - attacking;
    }
    const [left, right] = queues.map(({ length }) => length) as [number, number];
    const pause = (LAST_FIGHT[index] - FIRST_FIGHT) / Math.max(1, fights.length - 1);
    return {
      index,
      records: fights.map((fight, i) => ({ ...fight, time: this.battleDt + Math.round(FIRST_FIGHT + i * pause) })),
      battleResult: !this.right || left === right ? Draw : left > right ? Win : Lose,
    };
  }

  private fight(no: string, attacker: WarUnit, defender: WarUnit, wins: number) {
    const { roleId: attackerId } = attacker.player;
    const { roleId: defenderId } = defender.player;
    const battleUuid = [this.battleDt, this.round, this.left.guild.id, no].join('-');
    const team = raised(
      attacker.team,
      tired.map(key => [key, wins * VICTORY]),
    );
    const { battleResult, entityResults } = foughtAgain(battleUuid, team, defender.team);
    return {
      attackerId,
      defenderId,
      battleUuid,
      battleResult: battleResult === Win ? Win : Lose,
      showHp: 1,
      attackerHp: lifeLeft(attacker.team, entityResults, 1),
      defenderHp: lifeLeft(defender.team, entityResults, 2),
    };
  }
}
