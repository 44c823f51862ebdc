import type { GrowthConfig, GrowthData } from '../../popups/growth';

export enum TreeCareAction {
  Fertilize = 0,
  Cut = 1,
  Water = 2,
  Pest = 3,
}

export enum TreeStage {
  Small = 0,
  Middle = 1,
  Big = 2,
}

export interface TreeConfig extends GrowthConfig {
  t_const: {
    /** How often a player can help each day, besides what they do with items. */
    careMax?: number;
    /** The scores from which it is middle-sized, and big. */
    stageScores?: readonly [middle: number, big: number];
    /** The item that helps at any time. */
    muckItem: number;
    /** Who stands beside it: a row of `HeroModelTable`. */
    heroModel?: number;
  };
}

export interface TreeData extends GrowthData {
  /** What it needs now, as bits: 0 is that of `Cut`. */
  events?: number;
  /** How often the player has helped today. */
  evtNum?: number;
}

export interface TreeCare {
  kind: TreeCareAction;
  /** Items. */
  muck?: number;
}

export const careMaxOf = (config?: TreeConfig | null): number => config?.t_const.careMax ?? 6;

export function stageOf(score: number, config?: TreeConfig | null): TreeStage {
  const [middle, big] = config?.t_const.stageScores ?? [2500, 15_000];
  if (score < middle) return TreeStage.Small;
  return score < big ? TreeStage.Middle : TreeStage.Big;
}
