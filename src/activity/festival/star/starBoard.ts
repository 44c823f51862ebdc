/** How many heroes can be reset while the activity runs. */
export type StarBoardConfig = readonly [resets: number];

export interface StarBoardData {
  /** Resets so far. */
  num?: number;
}

export const canReset = (config?: StarBoardConfig | null, data?: StarBoardData): boolean =>
  Boolean(config && data && (data.num ?? 0) < config[0]);

export const sampleStarBoard: StarBoardConfig = [3];
