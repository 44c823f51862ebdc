import type { Hero } from '../../net/records/Hero';
import { HeroModelTable } from '../HeroModelTable';
import { HeroModule } from '../HeroModule';
import type { LookEntry } from './HeroSkinCell';
import { HeroSkinModule } from './HeroSkinModule';
import { HeroSkinUtil } from './HeroSkinUtil';

/** First the hero's own look, then the skins that there are for it. */
export function looksOf({ code: heroCode, dermaCode }: Pick<Hero, 'code' | 'dermaCode'>): LookEntry[] {
  const own = HeroModule.Ins.modelRowOf(heroCode);
  const looks = own ? [{ look: own, isClassic: true, isWorn: !dermaCode }] : [];
  const skins = HeroSkinUtil.skinsOfHero(heroCode).flatMap(({ code }) => {
    const look = HeroModelTable.get(code);
    if (!look) return [];
    const isOwned = HeroSkinModule.Ins.getSkinByCode(code) !== undefined;
    return [
      { look, isClassic: false, isWorn: code === dermaCode, isOwned, canUnlock: HeroSkinModule.Ins.canUnlock(code) },
    ];
  });
  return [...looks, ...skins];
}
