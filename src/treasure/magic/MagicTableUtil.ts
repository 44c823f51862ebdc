import type { Thing } from '../../bag/item/ItemTable';
import { listOf } from '../../core/base/readJson';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Magical, MagicEntry } from '../../net/records/Magical';
import { MagicModule } from './MagicModule';
import { numOf } from './MagicStore';
import * as rules from './magicRules';

const canPay = (row: { cost?: readonly Thing[] } | undefined): boolean =>
  row !== undefined && EntityFactory.Ins.checkCost(listOf(row.cost));

const countOf = (isMeant: (weapon: Magical) => boolean): number =>
  MagicModule.Ins.weapons.reduce((sum, weapon) => sum + (isMeant(weapon) ? numOf(weapon) : 0), 0);

/** Every question about how far divine weapons can grow. Those that need only tables stand in `magicRules`. */
export const MagicTableUtil = {
  ...rules,

  /** The player has the materials for the next star of the entry. */
  canStarEntryNow(weapon: Magical, entry: MagicEntry, position: number): boolean {
    const next = rules.canStarEntry(weapon, entry) && rules.entryRow(position, entry.level + 1);
    return next ? countOf(other => rules.isStarMaterial(weapon, other)) >= next.starNeed : false;
  },

  canPaySoulLevel: ({ code, soulLevel }: Magical): boolean => canPay(rules.soulLevelRow(code, soulLevel + 1)),
  canPaySoulRealm: ({ code, soulRealm }: Magical): boolean => canPay(rules.soulRealmRow(code, soulRealm + 1)),
  canPaySoulSection(weapon: Magical): boolean {
    const next = rules.soulSectionRow(weapon.code, weapon.soulSection + 1);
    return next !== undefined && countOf(other => rules.isSectionMaterial(weapon, other)) >= rules.sectionNeedNum(next);
  },
};
