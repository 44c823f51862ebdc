import { HeroModule } from '../../hero/HeroModule';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { HeroEssence } from '../EssenceGearMsg';
import { FishingModule } from '../FishingModule';
import { sampleFishing } from '../sampleFishing';
import { EssenceGearModule } from './EssenceGearModule';
import { kindOf } from './jarRules';

/** For previews: the first hero of the team has a spirit of each kind, and two of the first. */
export function sampleJars(): void {
  sampleFishing();
  const inJar = FishingModule.Ins.spirits.filter((_, i) => [1, 3, 6, 11, 14].includes(i));
  const kinds: Record<number, { slots: { pos: number; uuid: string }[] }> = {};
  for (const spirit of inJar) {
    const { slots } = (kinds[kindOf(spirit)] ??= { slots: [] });
    slots.push({ pos: slots.length + 1, uuid: spirit.uuid });
  }
  const heroUuid = HeroModule.Ins.placedHeroes()[0]!.uuid;
  EssenceGearModule.Ins.updateGear(ProtoCodec.create(HeroEssence, { heroUuid, level: 3, kinds }));
}
