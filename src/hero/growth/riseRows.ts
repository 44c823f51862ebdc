import { basicAttrs } from '../../data/AttrId';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Hero } from '../../net/records/Hero';
import { NO_RISE, type RiseRow } from '../../ui/common/attr/UpArrowLabel';

// Rows for lists of `UpArrowLabel`: what a step of its growth makes of a hero.

/** Those that every hero has. */

/** Whole, as the player reads it. */
export const basicValue = (hero: Pick<Hero, 'attrs'>, id: number): number =>
  EntityConfigUtil.attrValue(id, hero.attrs?.getByKey(id), 0);

/** The numbers are given as the player reads them. */
export function riseOf(id: number, leftAttr: number, rightAttr: number, caption = '：'): RiseRow {
  const suffix = EntityConfigUtil.attrSuffix(id);
  const name = EntityConfigUtil.attrName(id) + caption;
  return { name, leftAttr, leftSuffix: suffix, rightAttr, rightSuffix: suffix, useNumFormat: true };
}

type Attrs = readonly (readonly [id: number, value: number])[];

/** What each attribute becomes; without `after` only what it is. */
export function attrRises(before: Attrs, after?: Attrs, decimals = 0): RiseRow[] {
  const next = new Map(after);
  const shown = (id: number, value: number | undefined) => EntityConfigUtil.attrValue(id, value, decimals);
  return before.map(([id, value]) => riseOf(id, shown(id, value), after ? shown(id, next.get(id)) : NO_RISE));
}

export const basicRises = (before: Hero, now: Hero): RiseRow[] =>
  basicAttrs.map(id => riseOf(id, basicValue(before, id), basicValue(now, id)));

/** Every other row has a ground of its own. */
export const striped = (rows: readonly RiseRow[]): RiseRow[] =>
  rows.map((row, i) => ({ ...row, showBackground: i % 2 === 0 }));
