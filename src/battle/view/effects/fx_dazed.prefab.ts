import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_dazed', 'stars_gold', { scale: 1 }, 'loop');
