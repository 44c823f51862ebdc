import type { BattleUnitInfo } from '../../battle/BattleUnitInfo';
import { EntityKind, FieldMode, TorchEntityId, TorchSkillId } from '../../battle/BattleViewEnum';
import { makeViewData } from '../../battle/view/makeViewData';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { AttrId } from '../../data/AttrId';
import type { BattleType } from '../../data/BattleType';
import { FeatureId } from '../../data/FeatureId';
import { heroModelPath } from '../../hero/heroModelPath';
import { RoleModule } from '../../player/RoleModule';
import { SkinModule } from '../../player/summoner/SkinModule';
import { SummonerModule } from '../../player/summoner/SummonerModule';
import { Side } from '../../ui/clips/Side';

/** A boost that runs, with what its mode's table says of it. */
export interface FigureBoost {
  code: number;
  /** Server seconds. */
  endDt: number;
  shotsPerSecond: number;
  extraSkill: number;
}

/** The player's own figure. It stands beside the heroes and strikes when the player taps. */
export function playerFigure(battleType: BattleType, boost?: FigureBoost): BattleUnitInfo | undefined {
  const { attack = 0, skin = 0 } = SummonerModule.Ins.info ?? {};
  const figure = makeViewData({
    battleType,
    fieldMode: FieldMode.Hangup,
    side: Side.Left,
    code: boost?.code ?? 0,
    roleId: RoleModule.Ins.info?.roleId ?? 0,
    entityId: TorchEntityId,
    entityKind: EntityKind.TORCH,
    attrs: {
      [AttrId.Atk]: Number(attack),
      [AttrId.Life]: 1000,
      [AttrId.Defence]: 1000,
      [AttrId.Anger]: 50,
      [AttrId.Speed]: boost?.shotsPerSecond ?? 0,
    },
  });
  if (!figure) return undefined;
  figure.visible = FunctionOpenMgr.Ins.checkOpen(FeatureId.RiskBoost, false).allow;
  figure.enable = boost !== undefined;
  figure.endTime = boost?.endDt ?? 0;
  figure.skills = [TorchSkillId, ...(boost?.extraSkill ? [boost.extraSkill] : [])];
  figure.modelId = Number(skin);
  figure.modelPath = heroModelPath(SkinModule.Ins.getWornModel());
  return figure;
}
