/** Since the last round. */
export enum RankTrend {
  Rise = 1,
  None = 2,
  Fall = 3,
}
