import { EntityType } from '../data/EntityType';
import type { IconStyle } from '../data/IconStyle';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { ItemDisplayConfig } from '../net/entity/ItemDisplayConfig';
import { ItemEntity } from '../net/entity/ItemEntity';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { Magical } from '../net/records/Magical';
import { Rune } from '../net/records/Rune';
import { ToyRecord } from '../net/records/ToyRecord';
import { gearPort } from './gearPort';

const { Toy, Magic } = EntityType;

/** By code. */
const rows: Record<number, { name: string; icon: string; quality: number; desc?: string; level?: number }> = {
  1: { name: '碧玉瓶', icon: 'item/vase', quality: 6 },
  2: { name: '七星冠', icon: 'item/crown', quality: 5 },
  3: { name: '青锋剑', icon: 'item/sword', quality: 6, desc: '剑身如水，三尺青锋可断流云' },
  4: { name: '裂天斧', icon: 'item/axe', quality: 6 },
  5: { name: '赤炎符文', icon: 'item/rune_fire', quality: 5, level: 6 },
  6: { name: '碧水符文', icon: 'item/rune_water', quality: 4, level: 3 },
};

class SampleGear extends ItemEntity {
  override get config() {
    // the other columns that the bag reads
    const more = { stars: 3, kind: 2, groupFlag: 1, markText: '' };
    return this.found(rows[this.code] && { ...more, ...rows[this.code] });
  }

  override get description(): string {
    return this.config.desc ?? '';
  }

  override displayConfig(style: IconStyle): ItemDisplayConfig {
    return Object.assign(super.displayConfig(style), { gradeIndex: this.config.level ?? -1 });
  }
}

/** Treasures, divine weapons and runes, for previews as long as there are no features for them. */
export function fillSampleGear(): void {
  for (const kind of [Toy, Magic, EntityType.Rune]) EntityFactory.register(kind, SampleGear);
  const entry = { 1: { id: 1, level: 2, traitOn: true }, 2: { id: 2, level: 1, traitOn: true }, 3: { id: 3 } };
  const treasures = [1, 2].map(code => ProtoCodec.create(ToyRecord, { uuid: `${code}`, code, num: 1 }));
  const weapons = [3, 4].map(code =>
    ProtoCodec.create(Magical, { uuid: `${code}`, code, num: 1, entry, heroUuid: code === 4 ? 'hero' : '' }),
  );
  const runes = [5, 6].map(code =>
    ProtoCodec.create(Rune, { uuid: `${code}`, code, num: 12, heroUuid: code === 6 ? 'hero' : '' }),
  );
  Object.assign(gearPort, {
    treasures: () => treasures,
    weapons: () => weapons,
    runes: () => runes,
    runeAttrs: () => [
      [1, 123400],
      [501, 250],
    ],
    weaponAttrs: () => [
      [1, 800000],
      [2, 120000],
    ],
    traitOf: ({ id }: { id: number }) => (id === 1 ? { skill: '剑气纵横' } : { attr: [1, 45600] }),
    realmBonus: () => 5,
  } satisfies Partial<typeof gearPort>);
}
