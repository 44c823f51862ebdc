import { FeatureId } from './FeatureId';

/** How the open time of an activity is defined. Activities of one kind share a hall. */
export enum ActOpenKind {
  FIX = 1,
  CYCLE = 2,
  HEFU = 3, // after servers were merged
  COMMON = 4,
  OpenKind5 = 5,
  COMMON2 = 6,
  COMMON3 = 7,
  COMMON4 = 8,
  COMMON5 = 9,
  COMMON6 = 10,
  COMMON7 = 11,
  COMMON8 = 12,
  COMMON9 = 13,
  COMMON10 = 14,
  COMMON11 = 15,
  COMMON12 = 16,
  COMMON13 = 17,
  COMMON14 = 18,
  COMMON15 = 19,
  COMMON16 = 20,
  COMMON17 = 21,
}

/** The function that must be open for a kind. A kind without one is always open. */
export const ActOpenFeature: { readonly [kind in ActOpenKind]?: FeatureId } = {
  [ActOpenKind.FIX]: FeatureId.ActFix,
  [ActOpenKind.CYCLE]: FeatureId.ActCycle,
  [ActOpenKind.COMMON]: FeatureId.ActCommon,
  [ActOpenKind.COMMON2]: FeatureId.ActCommon2,
  [ActOpenKind.COMMON3]: FeatureId.ActCommon3,
  [ActOpenKind.COMMON4]: FeatureId.ActCommon4,
  [ActOpenKind.COMMON5]: FeatureId.ActCommon5,
  [ActOpenKind.COMMON6]: FeatureId.ActCommon2,
  [ActOpenKind.COMMON7]: FeatureId.ActCommon7,
  [ActOpenKind.COMMON8]: FeatureId.ActCommon8,
  [ActOpenKind.COMMON9]: FeatureId.ActCommon9,
  [ActOpenKind.COMMON10]: FeatureId.ActCommon10,
  [ActOpenKind.COMMON11]: FeatureId.ActCommon11,
  [ActOpenKind.COMMON12]: FeatureId.ActCommon12,
  [ActOpenKind.COMMON13]: FeatureId.ActCommon13,
  [ActOpenKind.COMMON14]: FeatureId.ActCommon14,
  [ActOpenKind.COMMON15]: FeatureId.ActCommon15,
  [ActOpenKind.COMMON16]: FeatureId.ActCommon16,
  [ActOpenKind.COMMON17]: FeatureId.ActCommon17,
};
