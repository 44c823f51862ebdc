import { derived } from '../../core/tables/derived';
import { RomanNumeral } from '../../data/GameConst';
import { type SoulCastRow, SoulCastTable } from './SoulCastTable';

/** In the order in which each realm casts them. */
export const ELEMENTS = ['金', '木', '水', '火', '土'] as const;
/** Steps of a realm: its elements, and the breakthrough to the next one. */
const STEPS = ELEMENTS.length + 1;
const REALMS = 5;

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

  /** Those that a hero has taken by that stage. */
  rowsUpTo: (code: number, stage: number): SoulCastRow[] =>
    Array.from({ length: stage + 1 }, (_, i) => SoulCastState.rowAt(code, i) ?? []).flat(),

  /** Finished realms. */
  realmOf: (stage: number): number => Math.floor(stage / STEPS),

  /** Elements that the present realm has cast. */
  castOf: (stage: number): number => stage % STEPS,

  /** The stage whose breakthrough ends the realm, which counts from 0. */
  stageOfRealm: (realm: number): number => STEPS * (realm + 1),

  /** Stages at which a new realm begins, in ascending order. */
  get breakStages(): readonly number[] {
    return breakStages();
  },

  /** 水.Ⅲ境界: `level` realms have cast the element. */
  elementLevelName: (element: number, level: number): string =>
    level ? `${ELEMENTS[element]}.${RomanNumeral[level]}境界` : '未铸魂',

  /** The skills that each of a hero's realms offers; nothing unless the table knows all five. */
  realmTalents(code: number): readonly (readonly number[])[] | undefined {
    const offers = SoulCastState.rowsUpTo(code, SoulCastState.stageOfRealm(REALMS - 1)).flatMap(({ talentChoices }) =>
      talentChoices?.length ? [talentChoices] : [],
    );
    return offers.length === REALMS ? offers : undefined;
  },
};
