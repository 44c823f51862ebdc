import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_stab', 'slash_purple', { scale: 0.7 });
