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

/** Who fights in the contest. Until the player has chosen, it is the main team. */
export class AdvTeamSource implements TeamSource {
  private sorted?: readonly string[];

  get order(): readonly string[] {
    this.sorted ??= sortedHeroes(HeroModule.Ins.heroes, { by: ['level', 'starLevel'] }).map(({ uuid }) => uuid);
    return this.sorted;
  }

  posMap(): TeamMap {
    const { heroes = [] } = HeroPosModule.Ins.getPositions(AdvRace) ?? {};
    return new Map(heroes.map(({ uuid, pos }) => [uuid, pos]));
  }

  teamOfHero = (uuid: string) => (this.posMap().has(uuid) ? 1 : undefined);
  powerText = () => NumFormat.formatNum(teamPower());

  requestPut(uuid: string): void {
    HeroModule.Ins.emit(HeroModuleEventType.PickHero, uuid);
  }

  requestRemove(heroUuid: string): void {
    const team = this.posMap();
    UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, {
      heroUuid,
      posFun: (uuid: string) => team.get(uuid) ?? 0,
      onRemove: () => sendOff(heroUuid, team.size),
    });
  }

  onPut: TeamSource['onPut'] = (_uuid, { formation }) => HeroPosModule.Ins.savePositions(AdvRace, formation);
  onMove: TeamSource['onMove'] = (_from, _to, { formation }) => HeroPosModule.Ins.savePositions(AdvRace, formation);

  onRemove: TeamSource['onRemove'] = (uuid, { type = HeroPosChange.Normal, replaceHeroUuid } = { uuid }) =>
    HeroPosModule.Ins.changeHero(AdvRace, this.posMap().get(uuid) ?? 0, type, replaceHeroUuid);
}

/** The server tells it once the player has chosen. */
export const teamPower = (): number | bigint =>
  HeroPosModule.Ins.getPositions(AdvRace)?.fightCap || (RoleModule.Ins.info?.power ?? 0);
