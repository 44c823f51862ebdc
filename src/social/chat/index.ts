import './ChatModule';
import './fillPorts';
