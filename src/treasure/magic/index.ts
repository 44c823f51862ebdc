import './MagicEntity';
import './MagicModule';
import './MagicProxy';
import './MagicReward';
import './fillPorts';
