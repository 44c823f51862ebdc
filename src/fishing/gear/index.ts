import './EssenceGearModule';
import './EssenceGearProxy';
import './fillPorts';
