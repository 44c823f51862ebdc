import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_shield', 'dome_blue', { scale: 0.8 }, 'loop');
