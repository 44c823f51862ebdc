import type { Node } from '../../engine/Node';
import { port } from '../../engine/port';

/** What stands ready when a player enters the game. The features that it belongs to fill this. */
export const mainPort = port({
  /** Battles take place on this node, which is hidden until then. Before any manager hears of the login. */
  initBattle: (_layer: Node): void => {},
  requestPrices: (): void => {},
  /** The tutorial is about to begin, and nothing comes before it. */
  isFirstVisit: (): boolean => false,
  /** What watches over the game from above: the testers' button, and whoever notices that nobody plays. */
  openTools: (): void => {},
});
