import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_heal', 'pillar_green', { scale: 0.7 });
