import { EffectDepthType } from '../core/enums/EffectDepthType';
import type { BattleCamp, UnitKind } from '../data/BattleEnum';
import type { BattleType } from '../data/BattleType';
import { Vec3 } from '../engine/math';
import { Side } from '../ui/clips/Side';
import { EntityKind, NormalScale, PerformerExitType, ViewUpdateFlag } from './BattleViewEnum';
import type { BuffViewInfo } from './BuffViewInfo';
import type { Fighter } from './world/Fighter';

/** A unit as the stage shows it; a battle that is computed here makes its own units of these. */
export class BattleUnitInfo implements Fighter {
  entityId = 0;
  entityKind = EntityKind.HERO;
  /** In `HeroTable`. */
  code = 0;
  kind: UnitKind | 0 = 0;
  roleId: number | bigint = 0;
  camp: BattleCamp | 0 = 0;
  side = Side.None;
  battleType?: BattleType;

  level = 0;
  /** 品阶 */
  grade = 0;
  /** `HeroRace` */
  element = 0;
  life = 0;
  lifeMax = 0;
  anger = 0;
  angerMax = 0;
  shield = 0;
  attrs = '';
  skills: number[] = [];
  buffs: BuffViewInfo[] = [];
  ext: Record<string, unknown> = {};
  isDead = false;
  /** An older result changes neither life nor anger. */
  lastResultIndex = 0;

  updateFlags = ViewUpdateFlag.ALL;
  readonly pos = new Vec3();
  /** Its place in the formation. */
  readonly initPos = new Vec3();
  facing = EffectDepthType.Front;
  scale = NormalScale;
  visible = true;
  active = true;
  enable = true;
  /** Only shown. */
  isFake = false;
  focus = true;
  exitWay = PerformerExitType.Normal;
  /** Server seconds: when what strikes at the player's taps is gone. */
  endTime = 0;

  modelId = 0;
  modelPath = '';
  modelScale = 1;
  modelType = 0;
  lowQuality = true;
}
