import type { TeamMap } from '../../../battle/formation/board/TeamHeroItem';
import type { TeamSource } from '../../../battle/formation/edit/TeamSource';
import { sendOff } from '../../../battle/formation/pick/sendOff';
import { HeroPosModule } from '../../../battle/formation/teams/HeroPosModule';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { NumFormat } from '../../../core/text/NumFormat';
import { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { RoleModule } from '../../../player/RoleModule';
import { UIMgr } from '../../../ui/view/UIMgr';

const { AdvRace } = FeatureId;

/** Positions by uuid. As long as the server hasn't told of a team for the contest, the main team fights there. */
export function contestTeam(): TeamMap {
  const { funcId, heroes = [] } = HeroPosModule.Ins.getPositions(AdvRace) ?? {};
  return funcId ? new Map(heroes.map(({ uuid, pos }) => [uuid, pos])) : HeroModule.Ins.posMap();
}

/** Who fights in the contest. */
export class AdvTeamSource implements TeamSource {
  private sorted?: readonly string[];

  get order(): readonly string[] {
    this.sorted ??= sortedHeroes(HeroModule.Ins.heroes, { by: ['level', 'starLevel'] }).map(({ uuid }) => uuid);
    return this.sorted;
  }

  posMap = contestTeam;
  teamOfHero = (uuid: string) => (contestTeam().has(uuid) ? 1 : undefined);
  powerText = () => NumFormat.formatNum(teamPower());

  requestPut(uuid: string): void {
    HeroModule.Ins.emit(HeroModuleEventType.PickHero, uuid);
  }

  requestRemove(heroUuid: string): void {
    const team = contestTeam();
    UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, {
      heroUuid,
      posFun: (uuid: string) => team.get(uuid) ?? 0,
      onRemove: () => sendOff(heroUuid, team.size),
    });
  }

  onPut: TeamSource['onPut'] = (_uuid, { formation }) => HeroPosModule.Ins.savePositions(AdvRace, formation);
  onMove: TeamSource['onMove'] = (_from, _to, { formation }) => HeroPosModule.Ins.savePositions(AdvRace, formation);

  onRemove: TeamSource['onRemove'] = (uuid, { type = HeroPosChange.Normal, replaceHeroUuid } = { uuid }) => {
    const team = contestTeam();
    if (type === HeroPosChange.Normal) {
      const others = [...team].filter(([other]) => other !== uuid);
      HeroPosModule.Ins.savePositions(AdvRace, Object.fromEntries(others.map(([other, pos]) => [pos, other])));
    } else HeroPosModule.Ins.changeHero(AdvRace, team.get(uuid) ?? 0, type, replaceHeroUuid);
  };
}

/** The server tells it once the player has chosen. */
export const teamPower = (): number | bigint =>
  HeroPosModule.Ins.getPositions(AdvRace)?.fightCap || (RoleModule.Ins.info?.power ?? 0);
