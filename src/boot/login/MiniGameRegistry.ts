/** Games that a server switch can put before the login, by the view that begins them. */
export const MiniGameRegistry: Readonly<Record<string, string>> = {
  chess: 'TileMatchGameView',
  towerGame: 'MiniTowerGameView',
  jumpGame: 'JumpGameView',
  snakeGame: 'SnakeGameView',
  masterTrap: 'TrapDefenseLevelView',
};
