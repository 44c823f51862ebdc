export enum DuelHallTab {
  Duel = 0,
  CrossDuel = 1,
}
