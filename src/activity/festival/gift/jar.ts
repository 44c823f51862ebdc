import { NumeralFormat } from '../../../core/text/NumeralFormat';
import type { Milestone } from './milestones';

export type JarConfig = readonly [milestones: readonly Milestone[]];

/** Lies in the data of the activity whose tasks fill the jar, which also takes the claims. */
export interface JarData {
  /** Of the whole server. */
  jarScore?: number;
  /** Bits: 0 is that of milestone 1. */
  jarClaimMask?: number;
}

export interface JarClaim {
  center: true;
  code: number;
}

export const isJarClaimed = (id: number, { jarClaimMask = 0 }: JarData): boolean =>
  NumeralFormat.hasBit(jarClaimMask, id - 1);

/** What the world offers and the preview shows. */
// biome-ignore format: a row each
export const sampleJar: JarConfig = [[
  [1, 1000, [[1, 1, 50]]], [2, 5000, [[3, 30000008, 20]]], [3, 12_000, [[3, 30000001, 3]]],
  [4, 20_000, [[3, 30000005, 1]]], [5, 30_000, [[1, 1, 300], [3, 30000001, 5]]],
]];
