import type { AttrId } from '../../../data/AttrId';
import type { BattleAgency } from '../../BattleAgency';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import type { AiMode } from '../../BattleViewEnum';
import type { Fight } from '../../world/fight';
import type { ResultListener } from '../stage/BattleStage';

/** Computes a battle here while it is shown. */
export interface BattleRunner extends ResultListener {
  /** Before its units join. */
  init(agency: BattleAgency, mode: AiMode, uuid: string, maxRound: number): void;
  addUnit(unit: BattleUnitInfo): void;
  play(): void;
  stop(): void;
  setSpeed(speed: number): void;
  setAttrBase(entityId: number, attr: AttrId, value: number): void;
  /** The player's figure strikes by itself. */
  setAuto(auto: boolean): void;
  /** Seconds between two strikes, at least. */
  setCmdInterval(seconds: number): void;
  /** The player strikes at a place. */
  sendPos(place: { x: number; y: number }): void;
  /** What has happened so far. */
  readonly fought?: Pick<Fight, 'rounds' | 'units'>;
  /** False when nothing has happened for a long time. */
  readonly progressing: boolean;
  reset(): void;
  clear(): void;
}
