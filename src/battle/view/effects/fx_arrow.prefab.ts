import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_arrow', 'arrow_gold', { scale: 0.9 });
