import { derived } from '../../core/tables/derived';
import { type SoulCastRow, SoulCastTable } from './SoulCastTable';

const ELEMENTS = 5;

const steps = derived(SoulCastTable, rows => {
  const byStage = new Map<string, SoulCastRow>();
  for (const row of rows.getValues()) byStage.set(`${row.code}:${row.transformLevel}`, row);
  return byStage;
});

const breakStages = derived(SoulCastTable, rows => {
  const stages = rows
    .getValues()
    .toArray()
    .flatMap(({ kind, transformLevel }) => (kind ? [transformLevel] : []));
  return [...new Set(stages)].sort((a, b) => a - b);
});

/** What the tables say about the stages of soul casting. */
export const SoulCastState = {
  /** The step that leads a hero of that code to the stage. */
  rowAt: (code: number, stage: number): SoulCastRow | undefined => steps().get(`${code}:${stage}`),

  nextRow: (code: number, stage: number): SoulCastRow | undefined => SoulCastState.rowAt(code, stage + 1),

  /** Finished realms. */
  realmOf: (stage: number): number => Math.floor(stage / (ELEMENTS + 1)),

  /** Stages at which a new realm begins, in ascending order. */
  get breakStages(): readonly number[] {
    return breakStages();
  },
};
