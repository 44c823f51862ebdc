import type { Thing } from '../../../src/bag/item/ItemTable';
import { EntityType } from '../../../src/data/EntityType';
import { CanyonClaimType, CanyonStageState } from '../../../src/dungeon/invasion/CanyonEnum';
import { CanyonTable } from '../../../src/dungeon/invasion/CanyonTable';
import { today, weekday, weekOf } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import type { Player } from '../server/Player';
import { summed } from '../things';
import { InvasionTalents } from './InvasionTalents';
import { InvasionTeam } from './InvasionTeam';

const { Zero, Ready, Fighting, Failure } = CanyonStageState;
const { Zero: Usual, Special, Ext } = CanyonClaimType;

export const FREE_ENTRIES = 2;

/** Of today. */
export class InvasionEntries {
  left = FREE_ENTRIES;
  bought = 0;
}

/** Divine weapons and gems lie apart. */
const heaps: Partial<Record<number, CanyonClaimType>> = { [EntityType.Magic]: Special, [EntityType.Currency]: Ext };
const heapOf = ([kind, code]: Thing): CanyonClaimType =>
  (kind === EntityType.Currency && code !== 1 ? undefined : heaps[kind]) ?? Usual;

const listOf = (things: readonly Thing[]) => ({
  entities: summed(things).map(([kind, code, num]) => ({ kind, code, num })),
});

const waves = () => filled(CanyonTable).store.length;

/** A player's way through the waves. */
export class InvasionRun {
  status = Zero;
  /** In which the present one began, or the last one. */
  private week = 0;
  /** The one to fight, from 1. */
  wave = 1;
  best = 0;
  /** Those before it are won without a battle. */
  private firstWave = 1;
  private swept = false;
  private sweepAcked = true;
  private ended = false;
  private lastWave = 0;
  /** Not claimed yet. */
  private drops: Thing[] = [];
  private earned: Thing[] = [];
  /** The battle that the client shows: whether the player wins it. */
  private outcome?: boolean;

  constructor(private readonly player: Player) {}

  get isGoingOn(): boolean {
    return this.status === Ready || this.status === Fighting;
  }

  /** The demons rest on Sundays, and after that nobody goes on. */
  get isOutdated(): boolean {
    return weekday() === 7 || this.week !== weekOf(today());
  }

  // ---------------------------------------------------------------- before it begins

  /** Whoever has come far enough wins the first waves anyway. */
  get sweepTarget(): number {
    return Math.max(0, this.best - settingOf('canyonSweepOffset'));
  }

  get isSwept(): boolean {
    return this.swept || !this.sweepTarget;
  }

  sweep(): Thing[] {
    const won = Array.from({ length: this.sweepTarget }, (_, i) => i + 1);
    this.skipTo(won.length + 1);
    this.sweepAcked = false;
    for (const wave of won) this.offerAfter(wave);
    return summed(won.flatMap(wave => thingsIn(CanyonTable, wave, 'drops')));
  }

  ackSweep(): void {
    this.sweepAcked = true;
  }

  /** The next run begins there, or the present one goes on there. */
  skipTo(wave: number): void {
    this.wave = this.firstWave = wave;
    this.best = Math.max(this.best, wave - 1);
    this.swept = true;
  }

  begin(): void {
    this.week = weekOf(today());
    this.wave = this.firstWave;
    this.status = Ready;
    this.ended = false;
    this.earned = [];
    this.drops = [];
  }

  // ---------------------------------------------------------------- waves

  /** The next battle is on its way. */
  fight(isWon: boolean): void {
    this.status = Fighting;
    this.outcome = isWon;
  }

  /** The client has lost the battle with its connection, or its player has only come now. */
  wait(): void {
    if (this.status === Fighting) this.status = Ready;
    this.outcome = undefined;
  }

  /** The client has shown the battle. False when there was none. */
  report(): boolean {
    const { outcome } = this;
    if (outcome === undefined) return false;
    this.outcome = undefined;
    if (outcome) this.win();
    if (!outcome || this.wave > waves()) this.end();
    return true;
  }

  private win(): void {
    const drops = thingsIn(CanyonTable, this.wave, 'drops');
    this.drops.push(...drops);
    this.earned.push(...drops);
    this.best = Math.max(this.best, this.wave);
    this.offerAfter(this.wave);
    this.wave++;
  }

  /** Behind every second wave a talent waits. */
  private offerAfter(wave: number): void {
    if (wave % 2 && wave < waves()) this.player.get(InvasionTalents).offer();
  }

  end(): void {
    this.status = Failure;
    this.outcome = undefined;
    this.ended = true;
    this.lastWave = this.wave - 1;
    this.firstWave = 1;
    this.swept = false;
    this.player.get(InvasionTalents).clear();
    this.player.get(InvasionTeam).dismiss();
  }

  // ---------------------------------------------------------------- what it brings

  claim(type: CanyonClaimType): Thing[] {
    const isMeant = (thing: Thing) => type === CanyonClaimType.Total || heapOf(thing) === type;
    const claimed = this.drops.filter(isMeant);
    this.drops = this.drops.filter(thing => !isMeant(thing));
    if (this.status === Failure && !this.drops.length) this.status = Zero;
    return summed(claimed);
  }

  get info() {
    const { left, bought } = this.player.today(InvasionEntries);
    const coming = this.outcome === undefined ? [] : thingsIn(CanyonTable, this.wave, 'drops');
    const heap = (type: CanyonClaimType, things: readonly Thing[]) =>
      listOf(things.filter(thing => heapOf(thing) === type));
    return {
      cTimes: left,
      boughtTimes: bought,
      stageId: this.wave,
      bestStageId: this.best,
      status: this.status,
      swept: this.isSwept,
      sweepAcked: this.sweepAcked,
      runEnded: this.ended,
      lastStage: this.lastWave,
      runRewards: listOf(this.earned),
      drops: heap(Usual, this.drops),
      extDrops: heap(Ext, this.drops),
      magicalDrops: heap(Special, [...this.drops, ...coming]),
      waveDrops: {
        stageId: this.wave,
        drops: heap(Usual, coming),
        extDrops: heap(Ext, coming),
        magicalDrops: heap(Special, coming),
      },
    };
  }
}
