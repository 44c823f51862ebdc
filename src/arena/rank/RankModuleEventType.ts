/** What `RankModule` announces. */
export enum RankModuleEventType {
  /** With the request and the answer, also a refused one. Lists that were there already are not announced. */
  RankListArrived = 0,
}
