import { BagModule } from '../bag/BagModule';
import { EquipPartTable } from '../data/tables/equipTables';
import { HeroModule } from '../hero/HeroModule';
import { sampleHeroes } from '../hero/sampleHeroes';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Equip } from '../net/records/Equip';
import { EquipModule } from './EquipModule';
import { EquipRule } from './EquipRule';

/** Level and grade of what the heroes wear, from the first part on. */
const worn: Readonly<Record<string, readonly (readonly [level: number, grade: number])[]>> = {
  401: [[100, 5], [100, 5], [100, 5], [100, 5]], // biome-ignore format: one row for each hero
  409: [
    [72, 4],
    [70, 3],
    [70, 4],
    [64, 3],
  ],
  304: [
    [30, 1],
    [22, 1],
    [16, 1],
    [15, 0],
  ],
};

/** Equipment for the preview, from fully grown to new. The sample heroes wear it; gives that of the second one. */
export function sampleEquips(): Equip[] {
  sampleHeroes();
  const codes = EquipPartTable.store.getKeys().map(Number);
  const pieces = HeroModule.Ins.heroes.flatMap(({ uuid: heroUuid }) =>
    codes.map((code, i) => {
      const [level, sectionLevel] = worn[heroUuid]?.[i] ?? [1, 0];
      return ProtoCodec.create(Equip, { uuid: `${heroUuid}:${code}`, code, level, sectionLevel, heroUuid });
    }),
  );
  EquipModule.Ins.putEquips(pieces);
  const [, code] = EquipRule.strengthenCost(codes[0]!, 2)[0]!;
  BagModule.Ins.setAll([{ code, num: 240 }]);
  return EquipModule.Ins.equipsOfHero('409');
}
