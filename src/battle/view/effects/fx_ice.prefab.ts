import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_ice', 'ice_blue', { scale: 0.9 });
