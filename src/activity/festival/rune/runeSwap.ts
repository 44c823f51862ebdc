import type { Thing } from '../../../bag/item/ItemTable';
import type { RuneRow } from '../../../equip/rune/runeTables';

/** `kind` goes back to the server with a request. */
export type RuneSwapConfig = readonly [
  /** By quality, for usual runes and for those of the last level. */
  runes: readonly [kind: number, prices: readonly (readonly [quality: number, costs: readonly Thing[]])[]],
  /** Only the first price counts. */
  blueprints: readonly [kind: number, prices: readonly (readonly [id: number, costs: readonly Thing[]])[]],
];

/** Here the price depends on the rune's colour. */
export type RunePlaceConfig = readonly [
  runes: readonly [kind: number, prices: readonly (readonly [id: number, costs: readonly Thing[]])[]],
];

export interface RuneChange {
  uuid: string;
  /** Of the rune that it becomes. */
  code: number;
  /** Among those that can be chosen for the new rune; 0 keeps what the old one has. */
  customAttrId?: number;
}

export interface BlueprintChange {
  oldCode: number;
  newCode: number;
  num: number;
  customAttrId: number;
}

/** What a chooser is for. */
export enum RuneSelectType {
  Put_On = 0,
  /** What it is to become. */
  Select = 1,
}

export enum RuneItemType {
  Rune = 0,
  Drawing = 1,
}

/** Each has one. */
export interface RuneSwapRequest<Change = RuneChange | BlueprintChange> {
  kind: number;
  replacementInfo: readonly Change[];
}

/** Runes from that level on have an attribute that the player chooses. */
export const CUSTOM_LEVEL = 6;

/** Before a rune is there, the price of the simplest one. Nothing for a rune that can't be changed. */
export function runePrice([[, prices]]: RuneSwapConfig, rune?: RuneRow): Thing | undefined {
  if (!rune) return prices[0]?.[1][0];
  return prices.find(([quality]) => quality === rune.quality)?.[1][rune.groupFlag ? 1 : 0];
}

export const blueprintPrice = ([, [, prices]]: RuneSwapConfig): Thing | undefined => prices[0]?.[1][0];

export const placePrice = ([[, prices]]: RunePlaceConfig, rune?: RuneRow): readonly Thing[] | undefined =>
  prices[(rune?.kind ?? 1) - 1]?.[1];

/** A rune stays at its level, and in its group. */
export function canBecome(rune: RuneRow, other: RuneRow): boolean {
  const group = other.level <= CUSTOM_LEVEL && rune.groupFlag === 1 ? 1 : 0;
  return other.code !== rune.code && other.level === rune.level && other.groupFlag === group;
}
