import './ActModule';
import './ActProxy';
import './fillPorts';
