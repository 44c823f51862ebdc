import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_smoke', 'cloud_grey', { scale: 0.9 });
