import { hasGearDot } from '../../equip/heroGear';
import type { Hero } from '../../net/records/Hero';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';
import { HeroSkinModule } from '../skin/HeroSkinModule';
import { SoulCastModule } from '../soul/SoulCastModule';
import { HeroDetailTab } from './HeroDetailTab';

/** Shows the skeleton of that path in the hero's place. */
type SetModel = (path: string) => void;

export interface HeroTab {
  index: HeroDetailTab;
  text: string;
  /** Over the panel. */
  title: string;
  /** The view below the tab, and what it opens with. */
  panel: string;
  args(setModel: SetModel): object;
}

/** Only heroes of this quality have a potential. */
const POTENTIAL_QUALITY = 6;

export const isVoid = ({ code }: Hero) => Boolean(HeroTable.get(code)?.bindType);
const qualityOf = (hero: Hero | undefined) => HeroTable.get(hero?.code ?? 0)?.quality;

/** It has all of its stars, and what comes next is its potential. */
const isPastStars = ({ code, transformLevel }: Hero) =>
  HeroGrowthRule.isStarMax(code) && transformLevel >= HeroGrowthRule.potentialRealm();

/** Whose potential the hero's window shows: a void hero has that of its partner. */
export function potentialOwner(
  hero: Hero,
  findHero = (uuid: string): Hero | undefined => HeroModule.Ins.getHero(uuid),
): Hero | undefined {
  const owner = isVoid(hero) ? findHero(hero.boundHeroUuid) : hero;
  return isPastStars(hero) && qualityOf(owner) === POTENTIAL_QUALITY ? owner : undefined;
}

/** What the player can do for one of their heroes. */
export function tabsOf(hero: Hero): HeroTab[] {
  const { uuid } = hero;
  const owner = potentialOwner(hero);
  const own = (setModel: SetModel) => ({ myHeroUuid: uuid, setModel });
  const tabs: HeroTab[] = [
    { index: HeroDetailTab.UpLevel, text: '培养', title: '培 养', panel: 'HeroGradePanel', args: own },
    { index: HeroDetailTab.Equip, text: '装备', title: '装 备', panel: 'HeroEquipPanel', args: own },
  ];
  const upStar = { index: HeroDetailTab.UpStar, text: isPastStars(hero) ? '潜能' : '升星' };
  if (owner) {
    const args = () => ({ hero: owner, noSelf: false, fromVoid: isVoid(hero) });
    tabs.push({ ...upStar, title: '潜 能', panel: 'HeroPotentialPanel', args });
  } else if (!isVoid(hero)) tabs.push({ ...upStar, title: '升 星', panel: 'HeroStarUpPanel', args: own });
  tabs.push({
    index: HeroDetailTab.Rune,
    text: '皮肤',
    title: '皮 肤',
    panel: 'HeroSkinDressPanel',
    args: setModel => ({ heroUuid: uuid, setModel }),
  });
  return tabs;
}

/** Red dots of the tabs. */
export const hasTabDot: Readonly<Record<HeroDetailTab, (hero: Hero) => boolean>> = {
  [HeroDetailTab.UpLevel]: hero =>
    HeroModule.Ins.canLevelUp(hero) || hasSkinDot(hero) || SoulCastModule.Ins.hasPendingTalent(hero.uuid),
  [HeroDetailTab.Equip]: ({ uuid }) => hasGearDot(uuid),
  [HeroDetailTab.UpStar]: hero =>
    HeroModule.Ins.canGrow(hero) || (potentialOwner(hero) === hero && HeroModule.Ins.canRaisePotential(hero)),
  [HeroDetailTab.Rune]: hero => hasSkinDot(hero),
};

const hasSkinDot = ({ code }: Hero) => HeroSkinModule.Ins.hasUnlockableSkin(code);
