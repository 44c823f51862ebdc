import './fillPorts';
import './HeroItemProxy';
import './HeroModule';
import './HeroProxy';
import './skin/HeroSkinModule';
import './slots/HeroSlotModule';
import './slots/HeroSlotProxy';
import './SummonModule';
