import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_aura', 'circle_gold', { scale: 0.75 });
