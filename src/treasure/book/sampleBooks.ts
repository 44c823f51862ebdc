import { BagModule } from '../../bag/BagModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { VehicleInfo } from '../../net/records/Vehicle';
import { CelestialBookModule } from './CelestialBookModule';

/** For previews: 凌霄 studies a book, nobody the second one, and there is an item for a third. */
export function sampleBooks(): void {
  sampleHeroes();
  BagModule.Ins.setAll([
    { code: 30000186, num: 12 },
    { code: 30000504, num: 1 },
    { code: 30000505, num: 2 },
  ]);
  const vehicles = [
    { code: 105, heroUuid: '401', starLv: 2 },
    { code: 103, starLv: 10 },
  ];
  CelestialBookModule.Ins.setBookInfo(ProtoCodec.create(VehicleInfo, { level: 20, refine: 6, vehicles }));
}
