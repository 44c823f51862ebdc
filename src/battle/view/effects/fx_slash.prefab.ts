import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_slash', 'slash_gold', { scale: 0.8 });
