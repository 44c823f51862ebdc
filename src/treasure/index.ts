import './ToyEntity';
import './ToyModule';
import './ToyProxy';
import './ToyRewardParser';
