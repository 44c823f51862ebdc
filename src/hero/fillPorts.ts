import { toyShowPort } from '../ui/common/reward/toyShowPort';
import { loginDataPort } from '../ui/state/loginData';
import { rowsOfKind } from './growth/heroRules';
import { HeroModule } from './HeroModule';
import { SummonModule } from './summon/SummonModule';

// What others need of the heroes.

loginDataPort.heroes = (list, handbook) => {
  if (list && !list.err) HeroModule.Ins.onHeroList(list);
  if (handbook && !handbook.err) HeroModule.Ins.onHandbook(handbook);
};

toyShowPort.heroName = heroKind => HeroModule.Ins.heroName(rowsOfKind(heroKind)[0]?.code ?? 0) ?? '';

loginDataPort.summons = pools => SummonModule.Ins.setInfos(pools);
