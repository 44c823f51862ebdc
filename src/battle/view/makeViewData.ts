import { AttrId } from '../../data/AttrId';
import type { BattleType } from '../../data/BattleType';
import { HeroTable } from '../../hero/HeroTable';
import { heroModelPath } from '../../hero/heroModelPath';
import { facingOf, type Side } from '../../ui/clips/Side';
import { BattleUnitInfo } from '../BattleUnitInfo';
import { EntityKind, type FieldMode } from '../BattleViewEnum';
import { getPos } from '../slotPositions';
import { campOf } from '../unitId';
import { unitModel } from '../unitModel';

interface Wanted {
  battleType: BattleType;
  fieldMode: FieldMode;
  side: Side;
  code: number;
  roleId: number | bigint;
  entityId: number;
  entityKind: EntityKind;
  attrs: Readonly<Partial<Record<AttrId, number>>>;
}

/** A unit that joins a battle from our side, such as the player's figure. Nothing for a hero that the tables lack. */
export function makeViewData({ fieldMode, attrs, ...wanted }: Wanted): BattleUnitInfo | undefined {
  const info = Object.assign(new BattleUnitInfo(), wanted);
  info.camp = campOf(info.entityId);
  info.facing = facingOf(info.side);
  info.isFake = true;
  info.level = 1;
  info.life = info.lifeMax = attrs[AttrId.Life] || 100;
  info.anger = attrs[AttrId.Anger] || 50;
  info.attrs = JSON.stringify(attrs);
  getPos(info.entityId, fieldMode, info.side, info.initPos);
  info.pos.set(info.initPos.x, info.initPos.y, info.initPos.z);
  if (info.entityKind === EntityKind.TORCH) info.angerMax = 100;
  if (info.entityKind !== EntityKind.HERO) return info;
  const hero = HeroTable.get(info.code);
  const model = unitModel(info.code);
  if (!hero || !model) return undefined;
  info.angerMax = hero.angerMax;
  info.element = hero.race;
  info.modelPath = heroModelPath(model.spine);
  info.modelType = model.type;
  info.modelScale = model.modelScale / 100;
  info.lowQuality = model.highQuality !== 1;
  return info;
}
