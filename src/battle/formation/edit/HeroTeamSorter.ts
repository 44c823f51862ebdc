import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { NumFormat } from '../../../core/text/NumFormat';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import { HeroProxy } from '../../../hero/HeroProxy';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { RoleModule } from '../../../player/RoleModule';
import { UIMgr } from '../../../ui/view/UIMgr';
import { FormationModule } from '../teams/FormationModule';
import type { TeamSource } from './TeamSource';

/** The main team. */
export class HeroTeamSorter implements TeamSource {
  private sorted?: readonly string[];

  get order(): readonly string[] {
    this.sorted ??= sortedHeroes(HeroModule.Ins.heroes, { by: ['level', 'starLevel'] }).map(({ uuid }) => uuid);
    return this.sorted;
  }

  posMap = () => HeroModule.Ins.posMap();
  teamOfHero = (uuid: string) => (HeroModule.Ins.isPlaced(uuid) ? FormationModule.Ins.mainTeamId : undefined);
  powerText = () => NumFormat.formatNum(RoleModule.Ins.info?.power);

  requestPut(uuid: string): void {
    HeroModule.Ins.emit(HeroModuleEventType.PickHero, uuid);
  }

  requestRemove(uuid: string): void {
    UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, { heroUuid: uuid });
  }

  onPut(uuid: string): void {
    HeroProxy.Ins.putOn({ uuid });
  }

  onRemove: TeamSource['onRemove'] = (uuid, { type = HeroPosChange.Normal, replaceHeroUuid: newUuid } = { uuid }) => {
    const saved = () => HeroModule.Ins.emit(HeroModuleEventType.MainTeamSaved);
    HeroProxy.Ins.takeOff({ uuid, type, newUuid }, [saved]);
  };

  onMove: TeamSource['onMove'] = (_from, _to, { formation }) => {
    HeroProxy.Ins.setPositions({ positions: formation });
  };
}
