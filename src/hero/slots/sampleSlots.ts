import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { HeroModule } from '../HeroModule';
import { HeroSlotModule } from './HeroSlotModule';
import { HeroSlotInfo } from './HeroSlotMsg';

/** Three open slots for the preview, with two of the sample heroes in them. */
export function sampleSlots(): void {
  const seated = ['109', '110'].flatMap(uuid => HeroModule.Ins.getHero(uuid) ?? []);
  HeroModule.Ins.addHeroes(seated.map(hero => ProtoCodec.create(Hero, { ...hero, level: 12 })));
  const info = {
    slotCount: 3,
    equipLevel: 41,
    topHeroes: JSON.stringify(['401', '409', '304', '301', '206']),
    slots: JSON.stringify(seated.map(({ uuid }, i) => [i + 1, uuid])),
  };
  HeroSlotModule.Ins.setInfo(ProtoCodec.create(HeroSlotInfo, info));
}
