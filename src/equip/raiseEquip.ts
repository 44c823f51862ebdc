import type { Thing } from '../bag/item/ItemTable';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { LackTipType } from '../data/LackTipType';
import type { Node } from '../engine/Node';
import { HeroSlotModule } from '../hero/slots/HeroSlotModule';
import { EntityFactory } from '../net/entity/EntityFactory';
import type { Equip } from '../net/records/Equip';
import { NetSession } from '../net/session/NetSession';
import { whenConfirmed } from '../ui/common/dialog/whenConfirmed';
import { FlyTipMgr } from '../ui/common/item/FlyTipMgr';
import { UIMgr } from '../ui/view/UIMgr';
import { EquipModule } from './EquipModule';
import { EquipProxy } from './EquipProxy';
import { EquipRule } from './EquipRule';

// What the player can do with equipment, the same in all windows.

/** The next step of a piece, as its button offers it. */
export interface EquipStep {
  text: string;
  cost: readonly Thing[];
  /** Levels at once; 0 for a new grade. */
  levels: number;
}

/** Nothing at the last level of the last grade. */
export function nextStep(piece: Equip): EquipStep | undefined {
  const { code, level, sectionLevel } = piece;
  if (EquipRule.isAtGradeUp(piece)) {
    return { text: '进阶', cost: EquipRule.advanceCost(code, sectionLevel), levels: 0 };
  }
  if (level >= EquipRule.gradeLevelCap(code, sectionLevel)) return undefined;
  const { upLevel: levels, cost } = EquipRule.levelUpPlan(code, level, EquipRule.reachableLevel(piece));
  return { text: levels > 1 ? `强化${levels}次` : '强 化', cost, levels };
}

/** A tap on the piece's button, from which the price rises when the levels are there. */
export function strengthen(piece: Equip, step: EquipStep | undefined, button: Node): void {
  const { uuid, isAltar } = piece;
  if (isAltar) toast.show(ALTAR);
  else if (!step) toast.show('已满级');
  else if (!step.levels) UIMgr.Ins.open('EquipAdvancePopup', ViewLayerType.Window, { equipUuid: uuid });
  else if (!EquipRule.isBelowSummonerLevel(piece)) toast.show(TOO_HIGH);
  else if (EntityFactory.Ins.checkCost(step.cost, true, LackTipType.Panel)) {
    const [price] = step.cost;
    const onDone = () => {
      if (price && button.activeInHierarchy) FlyTipMgr.Ins.flyPrice(price, button.toWorld());
    };
    NetSession.Ins.whenSettled(() => {
      // all pieces at once may have gone before
      if (EquipModule.Ins.getEquip(uuid) === piece) EquipProxy.Ins.levelUp({ uuid, num: step.levels }, [onDone]);
    });
  }
}

export function advance(piece: Equip, onDone: () => void): void {
  const cost = EquipRule.advanceCost(piece.code, piece.sectionLevel);
  if (!EquipRule.isBelowSummonerLevel(piece)) toast.show(TOO_HIGH);
  else if (EntityFactory.Ins.checkCost(cost, true, LackTipType.Panel)) {
    EquipProxy.Ins.advance({ uuid: piece.uuid }, [onDone]);
  }
}

export function strengthenAll(heroUuid: string): void {
  if (!hasOwnLevels(heroUuid)) toast.show(ALTAR);
  else if (EquipRule.canStrengthenHero(heroUuid)) EquipProxy.Ins.levelUpAll({ heroUuid });
  else toast.show('暂无可强化的装备');
}

/** Gives back what all pieces have cost. */
export function resetAll(heroUuid: string): void {
  const reset = () => EquipProxy.Ins.resetHero({ heroUuid });
  if (!EquipRule.hasLevelledEquip(heroUuid)) toast.show('装备已经重置');
  else if (HeroSlotModule.Ins.isTopHero(heroUuid)) {
    whenConfirmed({ message: '阵位中的灵将共享这套装备的等级，重置后它们的装备等级也会降低。确定重置吗？' }, reset);
  } else if (hasOwnLevels(heroUuid)) reset();
  else toast.show('没有可重置的装备');
}

const ALTAR = '祭坛装备的等级由祭坛决定';
const TOO_HIGH = '装备等级不能超过唤灵师';

/** The others have that of the altar. */
const hasOwnLevels = (heroUuid: string): boolean =>
  EquipModule.Ins.equipsOfHero(heroUuid).some(({ isAltar }) => !isAltar);
