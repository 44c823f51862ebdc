import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_spirit', 'orb_green', { scale: 0.7 });
