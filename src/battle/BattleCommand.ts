/** What reaches a running battle from outside. */
export enum BattleCommandType {
  /** Strikes at a place. */
  Fire = 0,
  /** The player's figure has another attack or another boost. */
  Turret = 1,
}

export interface BattleCommand {
  type: BattleCommandType;
  args: Readonly<Record<string, unknown>>;
}
