/** Of the clips that show skills. */
export const BattleSkillSettings = {
  /** While skills are tried out, only they are shown. */
  testMode: false,
  /** Stage units a second: the way back after a cast. */
  returnSpeed: 4000,
};
