import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_aura', 'shine_purple', { scale: 0.6 });
