import { port } from '../../../engine/port';

/** [attribute, value] */
export type Attr = readonly [id: number, value: number];

/** A treasure as its table describes it. Lists are JSON texts. */
export interface ShownToy {
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** `Attr` */
  readonly baseAttrs: string;
  /** Whose treasure it is; 0 for everybody's. */
  readonly exclusiveHeroKind: number;
  /** `Attr`, for that hero only */
  readonly exclusiveAttrs: string;
  /** [name, value] as they are shown */
  readonly extraAttrs: string;
  /** Their ids */
  readonly skills: string;
}

/** What the window of a new treasure needs of treasures and heroes. */
export const toyShowPort = port({
  toy: (_code: number): ShownToy | undefined => undefined,
  heroName: (_heroKind: number): string => '',
});
