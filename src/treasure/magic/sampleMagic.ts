import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Magical } from '../../net/records/Magical';
import { MagicModule } from './MagicModule';

const entry = (level: number, ...traits: number[]) =>
  Object.fromEntries([1, 2, 3, 4].map((pos, i) => [pos, { id: traits[i] ?? 0, level, traitOn: i < traits.length }]));

const weapons = [
  { uuid: 'worn', code: 110000201, level: 30, star: 5, entry: entry(5, 601, 607, 602), heroUuid: '401', soulLevel: 4 },
  { uuid: 'new', code: 110000201, level: 1, fresh: true, entry: entry(0, 601, 603, 608, 605) },
  { uuid: 'begun', code: 110000203, level: 12, star: 1, exp: 900, entry: entry(1, 604, 607) },
  { uuid: 'axe', code: 110000202, level: 1, fresh: true, entry: entry(0, 605, 602, 601) },
  { uuid: 'sword', code: 110000101, level: 1, fresh: true, entry: entry(0, 501, 504) },
  { uuid: 'spear', code: 110000102, level: 1, fresh: true, entry: entry(0, 502, 503, 501) },
  { uuid: 'iron', code: 110000001, num: 40, fresh: true },
  { uuid: 'silver', code: 110000002, num: 12, fresh: true },
  { uuid: 'gem', code: 110000011, num: 5, fresh: true },
];

/** For previews: a weapon that a hero wears and that has come far, others, and materials. Gives the first. */
export function sampleMagic(): Magical {
  MagicModule.Ins.putWeapons(
    weapons.map(weapon => ProtoCodec.create(Magical, { num: 1, ...weapon })),
    true,
  );
  return MagicModule.Ins.getWeapon('worn')!;
}
