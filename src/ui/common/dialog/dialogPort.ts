import { port } from '../../../engine/port';

/** What dialogs need of the features. */
export const dialogPort = port({
  /** The player has the card that spares them the advertisements, or can get it. */
  hasAdFreeCard: (): boolean => false,
});
