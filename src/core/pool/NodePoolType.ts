/** What a shared node pool keeps. */
export enum NodePoolType {
  None = 0,
  BattleHero = 1,
  /** Star rows on item icons. */
  IconStars = 2,
  BagItemIcon = 3,
  /** Miss, crit, parry and the like. */
  BattleFloatText = 4,
  BattleMsgText = 5,
  /** The bar above a battle unit. */
  UnitInfoBar = 6,
}
