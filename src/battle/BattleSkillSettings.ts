/** Of the clips that show skills. */
export const BattleSkillSettings = {
  /** Skills are tried out: they need no table row, and nobody walks home after them. */
  testMode: false,
  /** Stage units a second: the way back after a cast. */
  returnSpeed: 4000,
};
