import { loginDataPort } from '../ui/state/loginData';
import { EquipModule } from './EquipModule';
import { EquipModuleEventType } from './EquipModuleEventType';
import { EquipRule } from './EquipRule';
import { GearSlotKind, heroGear } from './heroGear';

loginDataPort.equips = equips => EquipModule.Ins.putEquips(equips);

heroGear.set(GearSlotKind.Equip, {
  canWear: () => false,
  canImprove: heroUuid => EquipRule.canStrengthenHero(heroUuid),
  changed: () => ({ sender: EquipModule.Ins, type: EquipModuleEventType.EquipChanged }),
});
