import './fillPorts';
import './HoldProgressFill';
