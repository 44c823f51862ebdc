import './ChatLinks';
import './ChatModule';
import './ChatProxy';
import './fillPorts';
