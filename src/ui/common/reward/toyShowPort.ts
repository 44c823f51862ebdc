import { port } from '../../../engine/port';

/** [attribute, value] */
export type Attr = readonly [id: number, value: number];

/** A treasure as its table describes it. */
export interface ShownToy {
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  readonly baseAttrs?: readonly Attr[];
  /** Whose treasure it is; 0 for everybody's. */
  readonly exclusiveHeroKind: number;
  /** For that hero only. */
  readonly exclusiveAttrs?: readonly Attr[];
  /** As they are shown. */
  readonly extraAttrs?: readonly (readonly [name: string, value: string])[];
  /** Their ids. */
  readonly skills?: readonly number[];
}

/** What the window of a new treasure needs of treasures and heroes. */
export const toyShowPort = port({
  toy: (_code: number): ShownToy | undefined => undefined,
  heroName: (_heroKind: number): string => '',
});
