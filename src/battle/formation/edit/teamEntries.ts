import { HeroModule } from '../../../hero/HeroModule';
import { filterClassOf } from '../../../hero/model/heroClass';
import type { ClassTabs } from '../../../ui/common/tab/ClassTabs';
import type { TeamHeroItem } from '../board/TeamHeroItem';
import { heroEntry, type TeamPosItem } from '../board/TeamPosItem';
import type { TeamSource } from './TeamSource';

/** The heroes beside a team, of the classes that the player wants to see. `showsTeam` tells which team each is in. */
export function teamEntries(
  source: TeamSource,
  board: TeamHeroItem,
  classes: ClassTabs,
  showsTeam: boolean,
): TeamPosItem['data'][] {
  const { boundMap } = HeroModule.Ins;
  const heroes = source.order.flatMap(uuid => HeroModule.Ins.getHero(uuid) ?? []);
  const listed = heroes.filter(hero => filterClassOf(hero) && classes.shows(filterClassOf(hero)));
  return listed.map(hero => ({
    hero: heroEntry(hero),
    onClick: uuid => board.toggleHero(uuid),
    onLongPress: source.onLongPress && (uuid => source.onLongPress!(uuid)),
    boardPos: board.posOf(hero.uuid),
    teamNo: showsTeam ? source.teamOfHero(hero.uuid) : undefined,
    gray: source.teamOfHero(boundMap.get(hero.uuid) ?? '') !== undefined,
  }));
}
