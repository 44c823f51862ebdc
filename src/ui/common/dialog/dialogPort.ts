/** What dialogs need of the features. */
export const dialogPort = {
  /** The player has the card that spares them the advertisements, or can get it. */
  hasAdFreeCard: (): boolean => false,
};
