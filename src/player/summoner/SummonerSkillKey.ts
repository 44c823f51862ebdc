/** Who asked for a change of the skills. It comes back with the answer as `source`. */
export enum SummonerSkillKey {
  /** The next step is learnt. */
  Unlock = 'Unlock',
  /** Two slots change places; the id of the slots' node follows. */
  Swap = 'Swap',
  Equip = 'Equip',
  Unequip = 'Unequip',
  /** Better levels take the place of equipped skills by themselves. */
  AutoUpgrade = 'AutoUpgrade',
}
