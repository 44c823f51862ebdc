import './FishingModule';
import './FishingProxy';
import './SpiritEntity';
import './SpiritRewardHolder';
