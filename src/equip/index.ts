import './EquipModule';
import './EquipProxy';
import './fillPorts';
