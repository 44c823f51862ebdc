import { loginDataPort } from '../ui/state/loginData';
import { EquipModule } from './EquipModule';

loginDataPort.equips = equips => EquipModule.Ins.putEquips(equips);
