import { Dictionary } from '../../core/collections/Dictionary';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import { HeroModule } from '../HeroModule';
import { sampleHeroes } from '../sampleHeroes';

/** For the preview: one of the sample heroes before and after it has grown. */
export function sampleGrowth(uuid: string, changes: Partial<Hero>): { oldHero: Hero; newHero: Hero } {
  sampleHeroes();
  const oldHero = HeroModule.Ins.getHero(uuid)!;
  const attrs = new Dictionary<number, number>();
  oldHero.attrs?.foreach((id, value) => void attrs.add(id, Math.floor(value * 1.1)));
  return { oldHero, newHero: ProtoCodec.create(Hero, { ...oldHero, ...changes, attrs }) };
}
