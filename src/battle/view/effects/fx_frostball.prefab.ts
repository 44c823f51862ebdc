import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_frostball', 'orb_blue', { scale: 0.9 });
