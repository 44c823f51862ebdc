export enum BattleResType {
  Skill = 0,
  /** Of a skill in a battle that is computed here. */
  SkillAI = 1,
  Buff = 2,
  Unknown = 3,
  /** Of the player's tap. */
  Cmd = 4,
}
