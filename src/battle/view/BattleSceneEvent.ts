/** What the node that plays a battle announces. */
export enum BattleSceneEvent {
  /** Everybody is on the stage. */
  Ready = 'battle-ready',
  /** The opening is over. */
  Start = 'battle-start',
  End = 'battle-end',
}
