import './fillPorts';
import './RiskModule';
import './RiskProxy';
