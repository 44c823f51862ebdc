import './ExpEntity';
import './SilentRewardProxy';
