import { effectPrefab } from './effectPrefab';

export default effectPrefab('fx_blood', 'orb_red', { scale: 0.8 });
