import { toast } from '../../../core/open/toast';
import { type HeroClass, HeroJobInfo } from '../../../data/HeroClass';
import { HeroModule } from '../../../hero/HeroModule';
import { shownClassOf } from '../../../hero/model/heroClass';

// Some fights ask for heroes of certain classes. Others may stand in the team, but then it can't go there.

export const classRuleText = (classes: readonly HeroClass[]): string =>
  `可选择${classes.map(each => HeroJobInfo[each]?.name ?? 'error').join('、')}出战`;

/** True when the player was told why the team can't fight. */
export function refuseTeam(uuids: readonly (string | undefined)[], classes: readonly HeroClass[]): boolean {
  const team = uuids.flatMap(uuid => HeroModule.Ins.getHero(uuid ?? '') ?? []);
  const fits = team.every(hero => classes.includes(shownClassOf(hero)));
  if (!team.length) toast.show('请先上阵灵将');
  else if (!fits) toast.show('阵容不符合要求');
  return !team.length || !fits;
}
