import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_heal', 'cure_green', { scale: 0.9 });
