import './CurrencyEntity';
import './ExpEntity';
import './SilentRewardProxy';
