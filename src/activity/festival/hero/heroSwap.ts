import type { Thing } from '../../../bag/item/ItemTable';

export interface HeroSwapConfig {
  t_const: {
    /** Of an exchange. Only the first thing counts. */
    cost: readonly Thing[];
    /** Of taking it back. */
    spend: readonly Thing[];
  };
}

/** The two heroes whose exchange can still be taken back. */
export interface HeroSwapData {
  swapLeftUuid?: string;
  swapRightUuid?: string;
}

export enum HeroSwapStep {
  /** Tells what the right hero would become. */
  Preview = 1,
  /** Exchanges the heroes, or takes that back. */
  Swap = 2,
}

export interface HeroSwapAction {
  id: HeroSwapStep;
  luuid: string;
  ruuid: string;
}

export const sampleHeroSwap: HeroSwapConfig = { t_const: { cost: [[3, 30000419, 1]], spend: [[1, 1, 200]] } };
