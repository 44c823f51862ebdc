/** The tabs of `SummonerView`. */
export enum SummonerViewTab {
  UpLevel = 0,
  Fashion = 1,
  Title = 2,
}
