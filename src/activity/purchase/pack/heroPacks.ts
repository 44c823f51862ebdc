import type { Thing } from '../../../bag/item/ItemTable';

export type HeroPackRow = readonly [code: number, goodsId: number, rewards: readonly Thing[], seconds: number];

export type HeroPackConfig = readonly [rows: readonly HeroPackRow[]];

export enum HeroPackKind {
  /** For a hero that the player has. */
  Hero = 2,
  /** For a level that the player has reached. */
  Level = 3,
}

/** It was made for one player. */
export interface OfferedPack {
  /** Of its row. */
  code: number;
  uuid: number;
  /** Server seconds. */
  beginDt: number;
  buyDt?: number;
  packKind: HeroPackKind;
  /** The hero's code, or the level. */
  packValue: number;
}

export interface HeroPackData {
  /** JSON */
  packList?: string;
}
