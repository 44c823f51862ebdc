import { EntityType } from '../data/EntityType';
import { EntityFactory } from '../net/entity/EntityFactory';
import { ItemEntity } from '../net/entity/ItemEntity';
import { ProtoCodec } from '../net/message/ProtoCodec';
import { ToyRecord } from '../net/records/ToyRecord';
import { gearPort } from './gearPort';

/** By code. */
const rows: Record<number, { name: string; icon: string; quality: number }> = {
  1: { name: '碧玉瓶', icon: 'item/vase', quality: 6 },
  2: { name: '七星冠', icon: 'item/crown', quality: 5 },
};

class SampleGear extends ItemEntity {
  override get config() {
    return this.found(rows[this.code] && { stars: 3, ...rows[this.code] });
  }
}

/** Treasures, for previews as long as there is no feature for them. */
export function fillSampleGear(): void {
  EntityFactory.register(EntityType.Toy, SampleGear);
  const treasures = [1, 2].map(code => ProtoCodec.create(ToyRecord, { uuid: `${code}`, code, num: 1 }));
  gearPort.treasures = () => treasures;
}
