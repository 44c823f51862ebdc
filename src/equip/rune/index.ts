import './RuneEntity';
import './RuneModule';
import './RuneProxy';
import './RuneRewardParser';
