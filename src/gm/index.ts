import './fillPorts';
import './GmModule';
import './GmProxy';
