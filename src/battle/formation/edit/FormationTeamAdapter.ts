import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { NumFormat } from '../../../core/text/NumFormat';
import { FeatureId } from '../../../data/FeatureId';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { HeroPosChange } from '../../../hero/HeroPosChange';
import { ownGear } from '../../../hero/info/ownGear';
import { sortedHeroes } from '../../../hero/list/heroOrder';
import { TipsAnswer, type TipsDialogArgs } from '../../../ui/common/dialog/CommonTipsDialog';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { UIMgr } from '../../../ui/view/UIMgr';
import { FormationModule } from '../teams/FormationModule';
import { FormationProxy } from '../teams/FormationProxy';
import type { TeamSource } from './TeamSource';

/** Functions whose lists of heroes show who is in the team, instead of each hero's own one. */
const plainMarks: readonly number[] = [FeatureId.AdvRace];

/** One of the teams that the player keeps for a function. */
export class FormationTeamAdapter implements TeamSource {
  private sorted?: readonly string[];

  constructor(
    private readonly teamId: number,
    private readonly funcId: number,
    private readonly hasPlainMarks = plainMarks.includes(funcId),
  ) {}

  /** Team by team, and behind them the best ones. */
  get order(): readonly string[] {
    const posOf = ({ uuid }: { uuid: string }) => FormationModule.Ins.rankOfHero(this.funcId, uuid);
    const sort = () => sortedHeroes(HeroModule.Ins.heroes, { posOf, by: ['level', 'starLevel'] });
    this.sorted ??= sort().map(({ uuid }) => uuid);
    return this.sorted;
  }

  posMap = () => FormationModule.Ins.posMap(this.funcId, this.teamId);
  powerText = () => NumFormat.formatNum(FormationModule.Ins.teamPower(this.funcId, this.teamId));

  teamOfHero(uuid: string): number | undefined {
    const team = FormationModule.Ins.teamOfHero(this.funcId, uuid);
    return team < 0 ? undefined : team;
  }

  /** A hero stands in one team of the function only. */
  requestPut(uuid: string, freePos: number): void {
    const { funcId, teamId } = this;
    const from = this.teamOfHero(uuid);
    if (from === undefined) {
      HeroModule.Ins.emit(HeroModuleEventType.PickHero, uuid);
      return;
    }
    if (!freePos) {
      toast.show('已选满');
      return;
    }
    const name = HeroModule.Ins.heroName(HeroModule.Ins.getHero(uuid)?.code ?? 0);
    MainStateMgr.Ins.confirm<TipsDialogArgs>({
      message: `${name}已在${from}队上阵，是否将${name}切换到${teamId}队？`,
      clickCB: ({ kind }) => {
        if (kind !== TipsAnswer.Confirm) return;
        const fromPos = FormationModule.Ins.posOfHero(funcId, from, uuid);
        FormationProxy.Ins.moveHero({ funcId, teamId: from, fromPos, toPos: freePos, toTeamId: teamId });
      },
    });
  }

  requestRemove(uuid: string): void {
    const { funcId, teamId, hasPlainMarks } = this;
    UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, {
      heroUuid: uuid,
      teamId,
      battleTeamModuleId: funcId,
      battleTeamForceShowDefaultPosImg: hasPlainMarks,
    });
  }

  onLongPress(uuid: string): void {
    const hero = HeroModule.Ins.getHero(uuid);
    UIMgr.Ins.open('HeroInfoPopup', ViewLayerType.Window, { hero, ...ownGear(uuid), forceHideMagicBtn: true });
  }

  onPut: TeamSource['onPut'] = (uuid, { uuidToPos }) => {
    const { funcId, teamId } = this;
    FormationProxy.Ins.putHero({ funcId, teamId, heroUuid: uuid, pos: uuidToPos.get(uuid) });
  };

  onRemove: TeamSource['onRemove'] = (uuid, { type = HeroPosChange.Normal, replaceHeroUuid: newUuid } = { uuid }) => {
    const { funcId, teamId } = this;
    const pos = FormationModule.Ins.posOfHero(funcId, teamId, uuid);
    const from = type === HeroPosChange.Change && newUuid ? this.teamOfHero(newUuid) : undefined;
    if (from && newUuid) {
      const fromPos = FormationModule.Ins.posOfHero(funcId, from, newUuid);
      FormationProxy.Ins.moveHero({ funcId, teamId: from, fromPos, toPos: pos, toTeamId: teamId, kind: type });
    } else FormationProxy.Ins.setHero({ funcId, teamId, pos, kind: type, newUuid });
  };

  onMove: TeamSource['onMove'] = (fromPos, toPos) => {
    const { funcId, teamId } = this;
    FormationProxy.Ins.moveHero({ funcId, teamId, fromPos, toPos, toTeamId: teamId });
  };
}
