import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_burst', 'burst_orange', { scale: 0.9 });
