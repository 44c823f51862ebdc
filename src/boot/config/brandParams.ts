/** What a host app wants hidden on the screens before the game, by the names of its parameters. */
export const brandParams = {
  /** Of the two badges in the corner. */
  firstBadge: 'hideBadge1',
  secondBadge: 'hideBadge2',
  extraBadge: 'hideBadge3',
  logo: 'hideLogo',
} as const;
