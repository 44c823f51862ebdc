/*
 * Lets the player fill one of the teams kept for a function, with heroes of other classes than
 * those asked for shown gray. `onOpen` makes the adapter for that team, and the options and the
 * board data read the team through it or through FormationModule. A team is confirmed only if it
 * passes the class rule and the caller's `onConfirm` agrees.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Dictionary } from '../../../core/collections/Dictionary';
import { FeatureId } from '../../../data/FeatureId';
import { HeroClass } from '../../../data/HeroClass';
import { HeroModule } from '../../../hero/HeroModule';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { shownClassOf } from '../../../hero/model/heroClass';
import { sampleArgs } from '../../../ui/view/samples';
import type { TeamBoardData } from '../board/TeamHeroItem';
import { FormationTeamAdapter } from '../edit/FormationTeamAdapter';
import { FormationModule } from '../teams/FormationModule';
import { FormationModuleEventType } from '../teams/FormationModuleEventType';
import { classRuleText, refuseTeam } from './classRule';
import type { HeroPickArgs } from './HeroPickPanel';
import { LineupHeroPicker } from './LineupHeroPicker';

export interface ClassHeroPickArgs extends Pick<HeroPickArgs, 'onConfirm'> {
  /** Whose team it is. */
  funcId: FeatureId;
  teamId: number;
  /** Those that the fight asks for. Only a team of these can be confirmed. */
  heroClass: readonly HeroClass[];
}

/** One of the teams that the player keeps for a function, for fights that ask for heroes of certain classes. */
@RegisterClass('ClassHeroPickPanel')
export class ClassHeroPickPanel<Args extends ClassHeroPickArgs = ClassHeroPickArgs> extends LineupHeroPicker<Args> {
  protected override get options(): HeroPickArgs {
    const { funcId, heroClass, onConfirm = () => true } = this.args;
    const posOf = ({ uuid }: { uuid: string }) => FormationModule.Ins.rankOfHero(funcId, uuid);
    return {
      // A getter, so the heroes are sorted anew on each read and follow the ranks in the team.
      get heroes() {
        return sortedHeroes(HeroModule.Ins.heroes, { posOf, classes: heroClass, by: ['level', 'starLevel'] });
      },
      lineupSource: () => this.source.posMap(),
      tipText: classRuleText(heroClass),
      isGray: hero => !heroClass.includes(shownClassOf(hero)),
      // The class rule is asked first, so the caller's `onConfirm` does not hear of a refused
      // team.
      onConfirm: uuids => !refuseTeam(uuids, heroClass) && onConfirm(uuids),
    };
  }

  protected override get teamData(): TeamBoardData {
    const { heroClass } = this.args;
    // With an empty `heroClass` no hero is gray. Without the check on the length, `includes` on
    // the empty list would turn every hero gray.
    const isGray = (heroClass.length && this.options.isGray) || (() => false);
    // Writes onto the object from the base class and replaces `heroInfo` there; its other members
    // stay.
    return Object.assign(super.teamData, {
      heroInfo(uuid: string) {
        const hero = HeroModule.Ins.getHero(uuid);
        // The gray mark goes on a copy, so the hero in HeroModule is not touched.
        return hero && { ...hero, gray: isGray(hero) };
      },
    });
  }

  override onOpen(): void {
    const { funcId, teamId } = this.args;
    // Set before `super.onOpen()`, so that the base class already finds the source when it opens.
    this.source = new FormationTeamAdapter(teamId, funcId, true);
    super.onOpen();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(FormationModule.Ins, FormationModuleEventType.TeamsChanged, this.showTeam);
  }
}

sampleArgs(ClassHeroPickPanel, () => {
  const heros = new Dictionary<number, string>().overlay(1, '304').overlay(4, '401').overlay(5, '301');
  // The team is stored before the panel opens, with heroes in places 1, 4 and 5.
  FormationModule.Ins.setTeam(FeatureId.CanTeam1, 1, { heros, power: 0 });
  return { funcId: FeatureId.CanTeam1, teamId: 1, heroClass: [HeroClass.Warrior, HeroClass.Tank] };
});
