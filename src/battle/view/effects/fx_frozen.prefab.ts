import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_frozen', 'ice_blue', { scale: 0.8 }, 'loop');
