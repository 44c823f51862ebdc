import { FeatureId } from '../../data/FeatureId';
import { ShopType } from './ShopType';

/** The function that a shop belongs to: its rows of `BuyCostTable` say what other goods cost. Not every shop has one. */
export const shopFeatures: { readonly [type in ShopType]?: FeatureId } = {
  [ShopType.Guild]: FeatureId.Feature4009,
  [ShopType.BlackMarket]: FeatureId.BlackMarket,
  [ShopType.Expedition]: FeatureId.Feature3002,
  [ShopType.TeamDungeon]: FeatureId.Feature3003,
  [ShopType.Decompose]: FeatureId.Feature3004,
  [ShopType.TimeSpace]: FeatureId.TimeSpaceShop,
  [ShopType.HeroChallenge]: FeatureId.Feature3007,
  [ShopType.Manor]: FeatureId.Manor,
  [ShopType.PeakWar]: FeatureId.PeakWar,
  [ShopType.HeroSoul]: FeatureId.Feature3009,
  [ShopType.Recipe]: FeatureId.Feature3010,
};
