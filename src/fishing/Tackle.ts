import { TaskKind } from '../bag/task/TaskEnum';
import { TaskModule } from '../bag/task/TaskModule';
import type { TackleKind } from './FishingEnum';
import type { FishingModule } from './FishingModule';
import { FishingModuleEventType } from './FishingModuleEventType';
import type { TackleInfo } from './FishingMsg';
import { refreshDots, tackleDots } from './fishingDots';
import { type TackleLevelRow, TackleLevelTable, TackleTable } from './fishingTables';

/** The pieces with which the player fishes, one of each `TackleKind`. */
export class Tackle {
  private _pieces: readonly TackleInfo[] = [];

  constructor(private readonly fishing: FishingModule) {}

  get pieces(): readonly TackleInfo[] {
    return this._pieces;
  }

  /** The player may lack one. */
  of(kind: TackleKind): TackleInfo | undefined {
    return this._pieces.find(({ code }) => TackleTable.get(code)?.kind === kind);
  }

  /** What the table says of a piece at that level. */
  rowOf({ code, level }: Pick<TackleInfo, 'code' | 'level'>): TackleLevelRow | undefined {
    return TackleLevelTable.store.find(row => row.code === code && row.level === level);
  }

  /** The task before its next level is done. */
  canUpgrade(kind: TackleKind): boolean {
    const piece = this.of(kind);
    const task = piece && this.rowOf(piece)?.breakTask;
    return TaskModule.Ins.tasksOf(TaskKind.FishGear).some(({ code, isClaimable }) => code === task && isClaimable);
  }

  set(pieces: readonly TackleInfo[] = []): void {
    this._pieces = pieces;
    this.fishing.emit(FishingModuleEventType.TacklesChanged);
    this.refreshDots();
  }

  update(changed: TackleInfo | undefined): void {
    if (changed) this.set(this._pieces.map(piece => (piece.code === changed.code ? changed : piece)));
  }

  refreshDots(): void {
    refreshDots(...Object.values(tackleDots));
  }
}
