import { ProtoCodec } from '../net/message/ProtoCodec';
import { ToyRecord } from '../net/records/ToyRecord';
import { ToyModule } from './ToyModule';
import { ToyExtTable } from './toyTables';

/** Random attributes by their rows, each on the middle of its grade but the first, which is full. */
const attrs = (...entries: number[]) =>
  Object.fromEntries(
    entries.map((entryId, i) => {
      const [low = 0, high = 0] = ToyExtTable.get(entryId)?.rollRanges?.[0]?.[1] ?? [];
      return [i + 1, { entryId, attrValue: i ? (low + high) / 2 : high }];
    }),
  );

const toys = () => [
  { uuid: 'worn', code: 90000205, level: 8, stars: 2, heroUuid: '401', randomAttrs: attrs(17, 26, 45, 34, 62) },
  { uuid: 'forged', code: 90000304, level: 1, randomAttrs: attrs(16, 25, 53) },
  { uuid: 'best', code: 90000305, level: 4 },
  { uuid: 'crowns', code: 90000201, num: 5, level: 1, fresh: true },
  { uuid: 'crown', code: 90000203, level: 1, fresh: true },
  { uuid: 'vases', code: 90000101, num: 12, level: 1, fresh: true },
  { uuid: 'bells', code: 90000301, num: 3, level: 1, fresh: true },
];

/** For previews: a treasure that a hero wears and that has come far, and others. Gives the first. */
export function sampleToys(): ToyRecord {
  ToyModule.Ins.setToys(toys().map(toy => ProtoCodec.create(ToyRecord, { num: 1, ...toy })));
  return ToyModule.Ins.getToy('worn')!;
}
