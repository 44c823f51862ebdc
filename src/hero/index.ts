import './fillPorts';
import './HeroItemProxy';
import './HeroModule';
import './SummonModule';
