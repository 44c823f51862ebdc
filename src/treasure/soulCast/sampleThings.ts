import { BagModule } from '../../bag/BagModule';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { ToyRecord } from '../../net/records/ToyRecord';
import { MagicModule } from '../magic/MagicModule';
import { sampleMagic } from '../magic/sampleMagic';
import { ToyModule } from '../ToyModule';
import { toyThing, weaponThing } from './castThing';

const toys = [
  { uuid: 'bell', code: 90000305, level: 7, stars: 1 },
  { uuid: 'crown', code: 90000205, level: 5, stars: 1, heroUuid: '409' },
  { uuid: 'vases', code: 90000101, num: 3, fresh: true },
  { uuid: 'crowns', code: 90000201, num: 2, fresh: true },
  { uuid: 'worn', code: 90000201, fresh: true, heroUuid: '401' },
];

/** For previews: a treasure and a weapon, both before a breakthrough, and what they can take. */
export function sampleThings() {
  sampleMagic();
  BagModule.Ins.setAll([30000117, 30000118, 30000119].map(code => ({ code, num: 120 })));
  ToyModule.Ins.setToys(toys.map(toy => ProtoCodec.create(ToyRecord, { num: 1, level: 1, ...toy })));
  return { toy: toyThing(ToyModule.Ins.getToy('bell')!), weapon: weaponThing(MagicModule.Ins.getWeapon('worn')!) };
}
