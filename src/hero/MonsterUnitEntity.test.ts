/*
 * Checks that a monster entity borrows its looks from the hero that its table row points to, and
 * that a gap at either step of that lookup throws an error ending in the code that wasn't found.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../core/open/toast';
import { EntityType } from '../data/EntityType';
import { IconStyle } from '../data/IconStyle';
import { QualityFrame } from '../data/Quality';
import { UnitAttrTable } from '../data/tables/UnitAttrTable';
import { EntityFactory } from '../net/entity/EntityFactory';
import { fillTables } from './testing';
import './HeroEntity';
import './MonsterUnitEntity';

beforeEach(fillTables);

const monster = (code: number) => EntityFactory.Ins.createByType(EntityType.Monster, code)!;

test('a monster shows itself as the hero that it looks like', () => {
  const show = vi.spyOn(toast, 'show').mockReturnValue();
  // The row of monster 901001 must lead to hero 41000901, so the icon and the frame are compared
  // with that hero's own.
  const unit = monster(901001);
  const hero = EntityFactory.Ins.createByType(EntityType.Hero, 41000901)!;
  const { icon, name, frame, num } = unit.displayConfig(IconStyle.Normal);
  expect([icon, name, frame, num]).toEqual([hero.icon, '毒沼妖', QualityFrame[hero.quality], 0]);
  unit.showLack();
  expect(show.mock.calls).toEqual([['毒沼妖不足']]);
});

test('a monster without a row names its code, one without a hero the code of that', () => {
  expect(() => monster(7).name).toThrow(/7$/);
  // Four empty lines come before the only row, monster 8 with hero 99. The monster is found here,
  // so the error names 99 and not 8.
  UnitAttrTable.parse(['', '', '', '', '8\t99'].join('\r\n'));
  expect(() => monster(8).name).toThrow(/99$/);
});
