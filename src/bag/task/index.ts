import './fillPorts';
import './TaskModule';
import './TaskProxy';
