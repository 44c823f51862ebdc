import { listOf } from '../core/base/readJson';
import { rowsOfKind } from '../hero/growth/heroRules';
import { HeroModule } from '../hero/HeroModule';
import { EntityConfigUtil } from '../net/entity/EntityConfigUtil';
import type { StarRise } from './StarUpAttrRow';
import type { Attr, ToyRow } from './toyTables';

const attrText = (id: number, value: number) => EntityConfigUtil.attrText(id, value);

/** Everything that a treasure gives, and what that comes to with its next star if there is one. */
export function starRises(row: ToyRow, next?: ToyRow): StarRise[] {
  const attrRise = (attrs: readonly Attr[] | undefined) => (attr: Attr) => {
    const [id, value] = attr;
    const raised = listOf(attrs).find(([key]) => key === id)?.[1];
    const after = raised === undefined ? undefined : attrText(id, raised);
    return { name: EntityConfigUtil.attrName(id), before: attrText(id, value), after };
  };
  const extraRise = ([name, before]: readonly [string, string]) => ({
    name,
    before,
    after: listOf(next?.extraAttrs).find(([key]) => key === name)?.[1],
  });
  const heroCode = rowsOfKind(row.exclusiveHeroKind)[0]?.code;
  const hero = heroCode ? HeroModule.Ins.heroName(heroCode) : undefined;
  const rises: StarRise[] = [
    ...listOf(row.baseAttrs).map(attrRise(next?.baseAttrs)),
    ...(hero ? [{ name: '属性激活限定', before: hero }] : []),
    ...listOf(row.exclusiveAttrs).map(attrRise(next?.exclusiveAttrs)),
    ...listOf(row.extraAttrs).map(extraRise),
  ];
  return rises.map((rise, i) => ({ ...rise, striped: i % 2 === 0 }));
}

/** The skill that the next star changes, before and after. */
export function changedSkill(row: ToyRow, next: ToyRow): readonly [before?: number, after?: number] {
  if (listOf(row.extraAttrs).length) return [];
  const [before, after] = [listOf(row.skills), listOf(next.skills)];
  const at = after.findIndex((skill, i) => skill !== before[i]);
  return at < 0 ? [] : [before[at], after[at]];
}
