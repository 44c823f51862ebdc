import { EntityType } from '../data/EntityType';
import { EntityFactory } from '../net/entity/EntityFactory';
import { ItemEntity } from '../net/entity/ItemEntity';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Magical } from '../net/records/Magical';
import { ToyRecord } from '../net/records/ToyRecord';
import { gearPort } from './gearPort';

const { Toy, Magic } = EntityType;

/** By code. */
const rows: Record<number, { name: string; icon: string; quality: number; desc?: string }> = {
  1: { name: '碧玉瓶', icon: 'item/vase', quality: 6 },
  2: { name: '七星冠', icon: 'item/crown', quality: 5 },
  3: { name: '青锋剑', icon: 'item/sword', quality: 6, desc: '剑身如水，三尺青锋可断流云' },
  4: { name: '裂天斧', icon: 'item/axe', quality: 6 },
};

class SampleGear extends ItemEntity {
  override get config() {
    // the other columns that the bag reads
    const more = { stars: 3, kind: 2 };
    return this.found(rows[this.code] && { ...more, ...rows[this.code] });
  }

  override get description(): string {
    return this.config.desc ?? '';
  }
}

/** Treasures and divine weapons, for previews as long as there are no features for them. */
export function fillSampleGear(): void {
  for (const kind of [Toy, Magic]) EntityFactory.register(kind, SampleGear);
  const entry = { 1: { id: 1, level: 2, traitOn: true }, 2: { id: 2, level: 1, traitOn: true }, 3: { id: 3 } };
  const treasures = [1, 2].map(code => ProtoCodec.create(ToyRecord, { uuid: `${code}`, code, num: 1 }));
  const weapons = [3, 4].map(code =>
    ProtoCodec.create(Magical, { uuid: `${code}`, code, num: 1, entry, heroUuid: code === 4 ? 'hero' : '' }),
  );
  Object.assign(gearPort, {
    treasures: () => treasures,
    weapons: () => weapons,
    weaponAttrs: () => [
      [1, 800000],
      [2, 120000],
    ],
    traitOf: ({ id }: { id: number }) => (id === 1 ? { skill: '剑气纵横' } : { attr: [1, 45600] }),
    realmBonus: () => 5,
  } satisfies Partial<typeof gearPort>);
}
