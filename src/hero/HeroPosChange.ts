/** How a hero leaves its place in a team. */
export enum HeroPosChange {
  /** It keeps its level. */
  Normal = 0,
  /** It goes back to level 1, and what its levels have cost comes back. */
  Remove = 1,
  /** Another one takes the place. */
  Change = 2,
}
