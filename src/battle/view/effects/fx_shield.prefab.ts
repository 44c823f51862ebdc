import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_shield', 'shine_blue', { scale: 0.8 }, 'loop');
