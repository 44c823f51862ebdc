import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_poison', 'cloud_green', { scale: 0.9 });
