/** What `SummonerModule` announces, and `SkinModule` of the summoner's skins. */
export enum SummonerModuleEventType {
  InfoChanged = 0,
  /** There are new skins; with the code of the first one. */
  SkinListChanged = 2,
  /** With the `SummonerSkin`. */
  SkinChanged = 3,
  /** The player was rewarded for having a skin; with what came along with the request. */
  SkinCollectionClaimed = 6,
}
