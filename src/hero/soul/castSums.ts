import { SoulCastState } from './SoulCastState';

const WHOLE = 10_000;

/** What the cast elements give together by that stage, by attribute. */
export function castSums(code: number, stage: number): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [id, value] of attrsOf(code, stage, 0)) sums.set(id, (sums.get(id) ?? 0) + value);
  return sums;
}

/** By what the breakthroughs multiply each attribute, in ten-thousandths above the whole. */
export function castFactors(code: number, stage: number): Map<number, number> {
  const factors = new Map<number, number>();
  for (const [id, value] of attrsOf(code, stage, 1)) {
    const factor = ((factors.get(id) ?? 0) + WHOLE) * (1 + value / WHOLE) - WHOLE;
    factors.set(id, Number(factor.toPrecision(12))); // 11000 × 1.05 is a little less than 11550
  }
  return factors;
}

const attrsOf = (code: number, stage: number, kind: number) =>
  SoulCastState.rowsUpTo(code, stage).flatMap(row => (row.kind === kind ? (row.attrs ?? []) : []));
