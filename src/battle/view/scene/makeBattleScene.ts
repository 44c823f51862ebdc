import { BattleCamp, UnitKind } from '../../../data/BattleEnum';
import { BattleType } from '../../../data/BattleType';
import { HeroTable } from '../../../hero/HeroTable';
import { heroModelPath } from '../../../hero/heroModelPath';
import type { BattleTeam, Unit } from '../../../net/records/BattleData';
import { facingOf, Side } from '../../../ui/clips/Side';
import type { BattleRecord } from '../../BattleRecord';
import { BattleSceneInfo } from '../../BattleSceneInfo';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { BattleUnitInfo } from '../../BattleUnitInfo';
import { AiMode, BossScale, EntityKind, NormalScale, PerformerExitType } from '../../BattleViewEnum';
import { buildSideInfo } from '../../buildSideInfo';
import { getPos, TorchGuidePos } from '../../slotPositions';
import { unitModel } from '../../unitModel';
import { BattleModule } from '../BattleModule';

/** The look of a team's companion, unless it has another one. */
const DESTINY_MODEL = 100001;

/** How the adventure's enemies leave, by the type of their model. */
const adventureExits: Readonly<Record<number, PerformerExitType>> = {
  0: PerformerExitType.FlyExit,
  1: PerformerExitType.Vanish,
  2: PerformerExitType.Crystal,
  3: PerformerExitType.FlyExit,
};

export interface BattleScenery {
  scene: BattleSceneInfo;
  sides: BattleSideInfo[];
  units: BattleUnitInfo[];
}

/** Who stands where when the battle begins, and what the screen tells of it. */
export function makeBattleScene(record: BattleRecord): BattleScenery {
  const { battleType, maxRound, uuid, fieldMode, teams, isViewerSecond } = record;
  const { titleInfo } = BattleModule.Ins.getStartArgs(uuid) ?? {};
  const scene = Object.assign(new BattleSceneInfo(), { battleType, maxRound, uuid, fieldMode });
  scene.title = titleInfo?.name ?? '';
  if (battleType === BattleType.Risk) scene.background = titleInfo?.icon ?? '';

  const sides: BattleSideInfo[] = [];
  const units: BattleUnitInfo[] = [];
  for (const team of teams) {
    const isLeft = (team.camp === BattleCamp.Attacker) !== isViewerSecond;
    const side = buildSideInfo(team, isLeft ? Side.Left : Side.Right, BattleModule.Ins.getBattleConfig(battleType));
    sides.push(side);
    for (const unit of team.units ?? []) units.push(makeInfo(unit, EntityKind.HERO, team, side, record));
    if (team.destiny) units.push(makeInfo(team.destiny, EntityKind.DESTINY, team, side, record));
  }
  return { scene, sides, units: [...units, ...record.extraUnits.map(unit => placed(unit, record))] };
}

function makeInfo(
  unit: Unit,
  entityKind: EntityKind,
  { camp }: BattleTeam,
  { roleId, posType }: BattleSideInfo,
  record: BattleRecord,
): BattleUnitInfo {
  const { entityId, code, kind, dermaCode, sectionLevel: grade, attrs, skills = [] } = unit;
  const info = Object.assign(new BattleUnitInfo(), { entityId, entityKind, code, kind, grade, attrs, roleId, camp });
  info.battleType = record.battleType;
  info.side = posType;
  info.facing = facingOf(posType);
  info.level = unit.level;
  info.life = Number(unit.life);
  info.lifeMax = Number(unit.lifeMax);
  info.anger = unit.anger;
  info.angerMax = unit.angerMax;
  info.skills = [...skills];
  info.isDead = entityKind === EntityKind.HERO && info.life <= 0;
  info.visible = !info.isDead;
  // who comes later
  info.active = kind !== UnitKind.UnitKind_6;
  info.scale = kind === UnitKind.Boss ? BossScale : NormalScale;
  info.element = HeroTable.get(code)?.race ?? 0;
  info.modelId = dermaCode;
  dress(info, entityKind === EntityKind.DESTINY && !dermaCode ? DESTINY_MODEL : dermaCode);
  if (record.battleType === BattleType.Risk && camp === BattleCamp.Defender) {
    info.exitWay = adventureExits[info.modelType] ?? PerformerExitType.Normal;
  }
  return placed(info, record);
}

function dress(info: BattleUnitInfo, skin: number): void {
  const model = unitModel(info.code, skin);
  if (!model) return;
  info.modelPath = heroModelPath(model.spine);
  info.modelScale = model.modelScale / 100 || 1;
  info.modelType = model.type;
  info.lowQuality = model.highQuality !== 1;
}

/** Out of sight, until the units appear. */
function placed(info: BattleUnitInfo, { aiMode, fieldMode }: BattleRecord): BattleUnitInfo {
  const isGuided = aiMode === AiMode.GUIDE && info.entityKind !== EntityKind.HERO;
  if (isGuided) info.initPos.set(TorchGuidePos.x, TorchGuidePos.y);
  else getPos(info.entityId, fieldMode, info.side, info.initPos);
  if (info.entityKind === EntityKind.HERO) info.pos.set(-1000, -1000);
  else info.pos.set(info.initPos.x, info.initPos.y);
  return info;
}
