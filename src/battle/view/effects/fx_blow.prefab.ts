import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_blow', 'burst_white', { scale: 0.6 });
