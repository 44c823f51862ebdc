/** What reaches a running battle from outside. */
export enum BattleCmdKind {
  /** Strikes at a place. */
  Move = 0,
  /** The player's figure has another attack or another boost. */
  SetAttack = 1,
}

export interface BattleCommand {
  type: BattleCmdKind;
  args: Readonly<Record<string, unknown>>;
}
