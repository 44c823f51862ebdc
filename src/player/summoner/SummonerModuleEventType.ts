/** What `SummonerModule` announces, `SkinModule` of the figure's skins, and `TitleModule` of its titles. */
export enum SummonerModuleEventType {
  InfoChanged = 0,
  /** The equipped skills are known anew. */
  SkillsChanged = 1,
  /** There are new skins; with the code of the first one. */
  SkinListChanged = 2,
  /** With the `SummonerSkin`. */
  SkinChanged = 3,
  /** The server has changed the slots; with its answer and the arguments of the request. */
  SlotsChanged = 4,
  /** Another step is learnt; with the answer and the arguments of the request. */
  SkillStepUnlocked = 5,
  /** The player was rewarded for having a skin; with what came along with the request. */
  SkinCollectionClaimed = 6,
  TitleListChanged = 7,
  /** With the code. */
  TitleChanged = 8,
  TitleRefresh = 9,
}
